import { bs } from '@/common/style/bs';
import { configManager } from '@/login/config/configManager';
import type { ShopGoodsModel } from '../cart/state';

/** A column of the goods list. */
export interface CartColumn {
  key: 'productName' | 'saleDesc' | 'unitPrice' | 'goodsAmount' | 'tradeFee';
  /** In design units. */
  width: number;
  caption: string;
}

// In design units.
export const DELETE_WIDTH = 88;
export const ROW_START = 32;
const COLUMNS_WIDTH = 750 - ROW_START - DELETE_WIDTH;

/** In points: the height of a row with two lines of text. */
export const LOWEST_ROW = bs.setHeight(126).height;

/** Lines from before the stall gave up the fee still have it, and the total holds it. */
export const showsTradeFee = (lines: readonly ShopGoodsModel[]): boolean =>
  configManager.getEnableTradeFee() || lines.some(({ tradeFee }) => Number(tradeFee) > 0);

export function createCartColumns(hasTradeFee: boolean): CartColumn[] {
  const columns: (Omit<CartColumn, 'width'> & { weight: number })[] = [
    { key: 'productName', weight: 2, caption: '货品' },
    { key: 'saleDesc', weight: 1.5, caption: '销量' },
    { key: 'unitPrice', weight: 1, caption: '单价' },
    { key: 'goodsAmount', weight: 1, caption: '货款' },
  ];
  if (hasTradeFee) {
    const { showName } = configManager.customFreeConfigWithKey('tradeFee');
    columns.push({ key: 'tradeFee', weight: 0.8, caption: showName || '交易费' });
  }
  const unit = COLUMNS_WIDTH / columns.reduce((total, { weight }) => total + weight, 0);
  return columns.map(({ weight, ...column }) => ({ ...column, width: weight * unit }));
}
