import { ConfigData } from '@/business/cashier/cart/ConfigData';
import { TemporaryBuyerName } from '@/core/constants';
import type { AppThunk } from '@/core/store/types';

/**
 * Who has booked the order that the cart holds, as long as the cart belongs to nobody in particular. It is offered
 * once.
 */
export const takeBookingContact =
  (): AppThunk<{ buyerName: string; buyerPhone: string } | undefined> => (_dispatch, getState) => {
    const { buyerName } = getState().cash.buyer;
    if (buyerName && buyerName !== TemporaryBuyerName) return undefined;
    const config = ConfigData.getIntance();
    const { reserverPersonName, reserverPersonPhone } = config.bookInfo;
    config.bookInfo = { reserverPersonName: '', reserverPersonPhone: '' };
    if (!reserverPersonName && !reserverPersonPhone) return undefined;
    return { buyerName: reserverPersonName, buyerPhone: reserverPersonPhone };
  };
