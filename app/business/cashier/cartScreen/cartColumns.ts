import { bs } from '../../../common/style/bs';
import { configManager } from '../../../login/config/configManager';

/** A column of the goods list. */
export interface CartColumn {
  key: 'productName' | 'saleDesc' | 'unitPrice' | 'goodsAmount' | 'tradeFee';
  /** Share of the width. */
  weight: number;
  caption: string;
}

/** In design units. */
export const DELETE_WIDTH = 88;

/** In points: the height of a row with two lines of text. */
export const LOWEST_ROW = bs.setHeight(126).height;

export function createCartColumns(): CartColumn[] {
  const { enable, showName = '' } = configManager.customFreeConfigWithKey('tradeFee');
  const columns: CartColumn[] = [
    { key: 'productName', weight: 2, caption: '货品' },
    { key: 'saleDesc', weight: 1.5, caption: '销量' },
    { key: 'unitPrice', weight: 1, caption: '单价' },
    { key: 'goodsAmount', weight: 1, caption: '货款' },
  ];
  return enable ? [...columns, { key: 'tradeFee', weight: 0.8, caption: showName }] : columns;
}
