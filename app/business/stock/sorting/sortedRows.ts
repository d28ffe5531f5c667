import type { Id, Maybe } from '@/core/api/types';
import { isDisabled, isStopped } from '@/core/goodsState';
import type { Operand } from '@/core/num';

/** What a page hands over of the goods, or levels of goods, that are to be sorted. */
export interface SortedGoods {
  productName?: Maybe<string>;
  level?: Maybe<string>;
  packKind?: Maybe<Id>;
  /** Some forms hold it with its unit. */
  packWeight?: Operand | { number?: Operand };
  selectedSupplier?: Maybe<{ name?: Maybe<string> }>;
  /** 0 disabled. */
  productStatus?: Maybe<Id>;
  /** 6: its sale in the batch has stopped. */
  status?: Maybe<Id>;
}

/** The pages that open the sorting. */
export type SortingPage = 'GoodsAdd' | 'SaleBatchAdd' | 'SaleGoodAdd';

/** Disabled and stopped goods come behind the others anyway; disabled levels keep a place among them. */
export const takesPart = (goods: SortedGoods, tag: SortingPage): boolean =>
  tag === 'GoodsAdd' || !(isDisabled(goods) || isStopped(goods));

export const packWeightOf = ({ packWeight }: SortedGoods): Operand =>
  typeof packWeight === 'object' ? packWeight?.number : packWeight;

/** What tells the levels of the same goods apart. */
export const levelOf = ({ level }: SortedGoods, tag: SortingPage): string =>
  tag === 'GoodsAdd' && level ? `-${level}` : '';
