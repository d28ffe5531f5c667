import { TemporaryBuyerName } from '@/core/constants';

/** The buyer of a checkout and of a buyer tab. */
export interface BaseBuyerModel {
  buyerName: string;
  /** 0 is the temporary buyer. */
  buyerId: number;
  /** Tells the temporary buyers of several tabs apart. */
  buyerIndex?: number;
  creditAmount?: number;
  prestoreAmount?: number;
  /** The buyer's credit limit, 0 for none. */
  creditAlarm?: number;
  firstCreditTime?: number | string | null;
  mainBuyerName?: string;
  /** Names the buyer tab and its parked cart. */
  timestamp?: number;
}

/** One time for the whole run of the app: it is the key of the temporary buyer's parked cart. */
export const initialBaseBuyerModel: BaseBuyerModel = {
  buyerName: TemporaryBuyerName,
  buyerId: 0,
  buyerIndex: 0,
  creditAmount: 0,
  prestoreAmount: 0,
  timestamp: Date.now(),
};
