import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import type { ProductVO, SplitPackUnit, StallUnit } from '../models';
import type { UnitOption } from '../units/UnitSelectPopup';

/** What the form takes over from the catalogue as it is. */
type KeptField =
  | 'productId'
  | 'productStatus'
  | 'sellFlag'
  | 'saleType'
  | 'mainStock'
  | 'packKind'
  | 'unitPrice'
  | 'packWeight'
  | 'calculateId'
  | 'tradeFee'
  | 'billFee'
  | 'packFee'
  | 'iceWeight'
  | 'isIncludeTrade'
  | 'storageType'
  | 'warningNum'
  | 'basketType'
  | 'basketName';

/** One level of the goods on the form. What all levels share, such as the name, the form itself holds. */
export interface GoodsFormLevel extends Pick<ProductVO, KeptField> {
  /** Tells the levels of a form apart, also before the backend has given them ids. */
  formId: number;
  /** Its name; empty for goods that aren't graded. */
  level: string;
  /** By what it is counted. */
  numberUnit?: UnitOption;
  /** For split packs, and ready for goods that become some. */
  unitList: SplitPackUnit[];
  /** The units are the goods' own, and not the ones to begin with. */
  hasUnits: boolean;
  /** As the catalogue has them, whatever the form says of such values today. */
  stored?: Pick<GoodsFormLevel, 'level' | 'packWeight' | 'unitPrice' | 'unitList'>;
}

/** It is in documents: its pack kind and units stay as they are. */
export const isSold = ({ sellFlag }: Pick<GoodsFormLevel, 'sellFlag'>): boolean =>
  sellFlag === 1 || sellFlag === 2;

/** The unit that fees and prices per piece are told with. */
export function getNumberUnit({ packKind, numberUnit }: GoodsFormLevel, units: readonly StallUnit[]): string {
  switch (packKind) {
    case PACK_KIND.ding_zhuang:
    case PACK_KIND.fei_ding_zhuang:
      return numberUnit?.unitName ?? '';
    case PACK_KIND.san_zhuang:
    case PACK_KIND.jiao_cai:
      return units[0]?.unitName ?? '';
    default:
      return '';
  }
}

/** The unit that the stock is kept in. */
export function getStockUnit({ packKind, numberUnit, unitList }: GoodsFormLevel): string {
  switch (packKind) {
    case PACK_KIND.ding_zhuang:
    case PACK_KIND.fei_ding_zhuang:
      return numberUnit?.unitName ?? '';
    case PACK_KIND.chai_bao:
      return unitList[0]?.unitName ?? '';
    default:
      return configManager.getWeightUnit();
  }
}
