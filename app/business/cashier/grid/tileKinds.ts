import type { ColorValue } from 'react-native';
import { shortSupplier } from '@/common/component/business/goodsEntry/shortSupplier';
import { STALL_SALE_TYPE } from '@/core/enums';
import { fixedZeroTo4Bit } from '@/core/math';
import type { GridGoods } from './goodsList';

/** How a tile tells whose goods it shows. */
export interface TileKind {
  /** The corner tag in stalls that sell both kinds. */
  flag: { text: string; color: ColorValue; ground: ColorValue };
  /** Where the goods come from, as told among all goods. */
  originOf: (goods: GridGoods) => string;
}

/** The supplier and the truck's number. */
const supplierLine = ({ supplierName, carNo }: GridGoods): string =>
  `${shortSupplier(supplierName)} ${carNo ? fixedZeroTo4Bit(carNo, 4) : ''}`;

/** The stall's own goods. */
const ZYCashGoodsItem: TileKind = {
  flag: { text: '自', color: '#F98940', ground: '#FFF1E6' },
  originOf: (goods) => ((goods.batchId ?? 0) > 0 ? supplierLine(goods) : goods.categoryName || '未分类'),
};

/** Goods of a batch. */
const DMCashGoodsItem: TileKind = {
  flag: { text: '代', color: '#158FEE', ground: '#E3F3FF' },
  originOf: supplierLine,
};

export const tileKindOf = ({ saleType }: GridGoods): TileKind =>
  saleType === STALL_SALE_TYPE.self_support_goods ? ZYCashGoodsItem : DMCashGoodsItem;
