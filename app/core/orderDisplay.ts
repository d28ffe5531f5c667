import type { ImageSourcePropType } from 'react-native';
import { img } from '../common/resources/images';
import { configManager } from '../login/config/configManager';
import { STATUS_WATER_MARK } from './constants';
import { shorten } from './shorten';

export { fixedZeroTo4Bit } from './math';

/** Shortens a name to its first `length` characters. */
export const strSplit = (text: string | null | undefined, length: number): string =>
  shorten(text ?? '', length, '...');

/** The stamp that lists and details lay over an order. */
export const getOrderStatusLabelWithStatusWatermark = (
  statusWatermark?: number | null,
): ImageSourcePropType | undefined => {
  switch (statusWatermark) {
    case STATUS_WATER_MARK.ORDER_PAY_COMPLETED:
      return img.iconOrderCash;
    case STATUS_WATER_MARK.ORDER_CREDIT:
      return img.iconCreditOrder;
    case STATUS_WATER_MARK.ORDER_REFUND:
      return img.iconOrderRefound;
    case STATUS_WATER_MARK.ORDER_CANCEL:
      return img.iconOrderCancel;
    case STATUS_WATER_MARK.ORDER_RETURN:
      return img.iconOrderReturnedGoods;
    default:
      return undefined;
  }
};

/**
 * The credit lines of a receipt: what the buyer owed before the document, and owes now. `show` is the line that
 * tells whether there is anything to print.
 */
export const showBeforeAndeNowCredit = (
  before: number | null | undefined,
  now?: number | null,
): { show: string; previousCreditInfo: string; totalCreditInfo: string } => {
  const owed = now || 0;
  const changed = before !== owed;
  // A document without an earlier credit says nothing of it, not even that it was 0.
  const tellsBefore = changed && (before === 0 ? owed > 0 : !!before);

  const previousCreditInfo =
    configManager.getShowPrintBeforeCredit() && tellsBefore ? `前欠金额：${before}` : '';
  const totalCreditInfo =
    configManager.getEnablePrintBuyerTotalCredit() && (owed > 0 || (before && changed))
      ? `总欠金额：${owed}`
      : '';

  return { show: previousCreditInfo || totalCreditInfo, previousCreditInfo, totalCreditInfo };
};
