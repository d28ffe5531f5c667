import type { Id, Maybe } from '@/core/api/types';
import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';

/** How much there is of one goods line. */
export interface GoodDetailData {
  packKind?: Maybe<Id>;
  number?: Operand;
  weight?: Operand;
  /** The whole text of a split pack. */
  desc?: Maybe<string>;
  /** The unit levels of a split pack. */
  unitList?: Maybe<readonly { stock?: Operand; unitName?: Maybe<string> }[]>;
  numberUnit?: Maybe<string>;
  productNumberUnit?: Maybe<string>;
}

interface Layout {
  /** Weighed goods take one text. */
  horizontal?: boolean;
  /** Split packs take a text for each unit level. */
  splitPack?: boolean;
}

const isNothing = (amount: Operand) => num.isEqual(amount, 0);

/** The texts of a quantity, as the goods' pack kind wants them. */
export function quantityTexts(
  data: GoodDetailData,
  { horizontal = true, splitPack = false }: Layout,
): string[] {
  const { unitList, desc } = data;
  const number = data.number || 0;
  const weight = data.weight || 0;
  const { numberUnit = '', weightUnit = '' } = configManager.getUnitWithData(data);
  switch (Number(data.packKind)) {
    case PACK_KIND.ding_zhuang:
      return isNothing(weight) ? [`${number}${numberUnit}`] : [`${number}${numberUnit}`, `(${weight})`];
    case PACK_KIND.fei_ding_zhuang:
      return [`${number}${numberUnit}`, `(${weight})`];
    case PACK_KIND.san_zhuang:
    case PACK_KIND.jiao_cai: {
      if (isNothing(number)) return [`${weight}${weightUnit}`];
      const texts = [`${number}件`, `(${weight}${weightUnit})`];
      return horizontal ? [texts.join('')] : texts;
    }
    case PACK_KIND.chai_bao:
      if (splitPack) return (unitList ?? []).map(({ stock, unitName }) => `${stock ?? ''}${unitName ?? ''}`);
      return [desc || (isNothing(number) ? '' : `${number}${numberUnit}`)];
    default:
      return [];
  }
}
