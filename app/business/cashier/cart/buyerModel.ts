import { TemporaryBuyerName } from '@/core/constants';

/**
 * The credit figures of a buyer are asked for, or were asked for in vain. Until an answer comes they are missing, or as old
 * as the last one.
 */
export type LookUp = 'running' | 'failed';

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
  /** Nothing once the figures have come. */
  lookUp?: LookUp;
  mainBuyerName?: string;
  /** Names the buyer tab and its parked cart. */
  timestamp?: number;
}

/** Whether it is known what the buyer owes by now, may owe and has prepaid. */
export const hasFigures = ({ buyerId, creditAlarm, lookUp }: BaseBuyerModel): boolean =>
  buyerId <= 0 || (creditAlarm !== undefined && lookUp === undefined);

/** What a parked cart keeps of its buyer. The rest is as old as the last order, or the last look-up. */
export const parkedBuyer = ({
  firstCreditTime: _time,
  lookUp: _lookUp,
  ...kept
}: BaseBuyerModel): BaseBuyerModel => kept;

/** One time for the whole run of the app: it is the key of the temporary buyer's parked cart. */
export const initialBaseBuyerModel: BaseBuyerModel = {
  buyerName: TemporaryBuyerName,
  buyerId: 0,
  buyerIndex: 0,
  creditAmount: 0,
  prestoreAmount: 0,
  timestamp: Date.now(),
};
