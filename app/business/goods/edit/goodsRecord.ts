import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';
import type { ProductLevelCmd, ProductSaveCmd, SplitPackUnit } from '../models';
import { cleanGoods } from './goodsEditModel';

type CommonField = 'productName' | 'categoryId' | 'showStore' | 'goodsImgList' | 'remark' | 'saleType';

/** One level, so that each thing that somebody may change is a field of its own. */
export interface LevelRecord extends Omit<ProductLevelCmd, CommonField | 'unitPrice' | 'unitList'> {
  /** By what it is known: its id, or the name of a level that the form has added. */
  key: string;
  /** With the pack kind that it is for: 5 for a pound is another price than 5 for a box. */
  price: readonly [unitPrice: Operand, packKind: Maybe<Id>];
  /** Of split packs, without their prices. */
  units?: readonly Omit<SplitPackUnit, 'price'>[];
  /** By the keys of the units, see `priceKey`. */
  unitPrices?: Readonly<Record<string, Operand>>;
}

/** Goods as they are compared with what others have made of them. */
export interface GoodsRecord {
  existLevel: boolean;
  uniteStock: boolean;
  common: Pick<ProductLevelCmd, CommonField>;
  levels: readonly LevelRecord[];
}

/** The key of a unit. Where the same one stands further up already, its place follows. */
const priceKey = (units: readonly Pick<SplitPackUnit, 'key'>[], place: number): string => {
  const { key } = units[place];
  return units.findIndex((unit) => unit.key === key) === place ? key : `${key} ${place}`;
};

/** `known` are the levels that the form has begun with. */
export function readGoods(goods: ProductSaveCmd, known: ReadonlySet<unknown>): GoodsRecord {
  const { existLevel, uniteStock, productLevelCmdList } = cleanGoods(goods);
  const records = productLevelCmdList.map((cmd) => {
    const { productName, categoryId, showStore, goodsImgList, remark, saleType, ...own } = cmd;
    const { unitPrice, unitList, ...level } = own;
    const record: LevelRecord = {
      ...level,
      // What was added may be stored already, though no answer has come.
      key: known.has(level.productId) ? String(level.productId) : `new ${level.level ?? ''}`,
      price: [unitPrice, level.packKind],
      ...(unitList && {
        units: unitList.map(({ price: _, ...unit }) => unit),
        unitPrices: Object.fromEntries(
          unitList.map(({ price }, place) => [priceKey(unitList, place), price || 0]),
        ),
      }),
    };
    return { record, common: { productName, categoryId, showStore, goodsImgList, remark, saleType } };
  });
  return { existLevel, uniteStock, common: records[0].common, levels: records.map(({ record }) => record) };
}

/** What saves it. Levels that the catalogue no longer has are made anew: `stored` are those that it has. */
export const writeGoods = (
  { existLevel, uniteStock, common, levels }: GoodsRecord,
  stored: ReadonlySet<unknown>,
): ProductSaveCmd => ({
  existLevel,
  uniteStock,
  productLevelCmdList: levels.map(({ key: _, price: [unitPrice], units, unitPrices, ...level }) => ({
    ...common,
    ...level,
    productId: stored.has(level.productId) ? level.productId : undefined,
    ...(unitPrice !== undefined && { unitPrice }),
    ...(units && {
      unitList: units.map((unit, place) => ({ ...unit, price: unitPrices?.[priceKey(units, place)] ?? 0 })),
    }),
  })),
});
