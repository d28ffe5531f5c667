import type { StockInGoodsItem } from '../models';
import { getInputByGoodsKindType, type StockInInputField } from './inputType';

/** The channel between the number keyboard and the inputs of all cards. */
export const STOCK_KEYBOARD = 'DMGoodsStockInput';

/** An input in its place. */
export interface CardField extends StockInInputField {
  /** Its name on the keyboard's channel. */
  level: string;
  row: number;
  line: number;
}

/** The inputs of each goods as they stand on its card. Without costs all are in one line. */
export const createCardFields = (
  goodsList: readonly StockInGoodsItem[],
  showCost: boolean,
): CardField[][][] =>
  goodsList.map((goods, row) => {
    const lines = getInputByGoodsKindType(showCost, goods).map((fields, line) =>
      fields.map((field, input) => ({
        ...field,
        row,
        line,
        level: `${STOCK_KEYBOARD}-${row}-${line}-${input}`,
      })),
    );
    return showCost ? lines : [lines.flat()];
  });
