import { bs } from '../../../common/style/bs';
import { configManager } from '../../../login/config/configManager';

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

export function createCartColumns(): CartColumn[] {
  const { enable, showName } = configManager.customFreeConfigWithKey('tradeFee');
  const columns: (Omit<CartColumn, 'width'> & { weight: number })[] = [
    { key: 'productName', weight: 2, caption: '货品' },
    { key: 'saleDesc', weight: 1.5, caption: '销量' },
    { key: 'unitPrice', weight: 1, caption: '单价' },
    { key: 'goodsAmount', weight: 1, caption: '货款' },
  ];
  if (enable) columns.push({ key: 'tradeFee', weight: 0.8, caption: showName || '交易费' });
  const unit = COLUMNS_WIDTH / columns.reduce((total, { weight }) => total + weight, 0);
  return columns.map(({ weight, ...column }) => ({ ...column, width: weight * unit }));
}
