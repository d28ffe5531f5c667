import { PACK_KIND } from './enums';

type PackKind = number | string | null | undefined;

/** Some records hold the pack kind as a text. */
const isFixedPack = (packKind: PackKind) => Number(packKind) === PACK_KIND.ding_zhuang;

/** Fixed packs are counted, everything else is weighed. */
export const code = {
  saleNumberOrSaleWeightByGoodsPackKind: <Amount extends number | string>(
    saleNumber: Amount | null | undefined,
    saleWeight: Amount | null | undefined,
    packKind: PackKind,
  ): Amount | 0 => (isFixedPack(packKind) ? saleNumber : saleWeight) || 0,

  productUnitByGoodsKindType: (
    numberUnit: string | null | undefined,
    weightUnit: string | null | undefined,
    packKind: PackKind,
  ): string => (isFixedPack(packKind) ? numberUnit : weightUnit) || '',
};
