import type { Id, Maybe } from '@/core/api/types';
import type { AskingPage } from '../actions/handOverBuyer';

/** What a new buyer starts with: mostly nothing, but the picker hands on the category that it shows. */
export interface NewBuyerInfo {
  /** Empty: there is none yet. */
  buyerId?: '';
  name?: string;
  phone?: string;
  plateNumber?: string;
  categoryId?: Maybe<Id>;
  categoryName?: Maybe<string>;
}

export interface ModifyBuyerParams {
  /** `bindBuyerPhone`: he has bound the mini program and needs a phone. */
  tag: 'modifyBuyer' | 'bindBuyerPhone';
  buyerId: Id;
  /** What to begin with: "1" the credit limit, "2" the credit period. */
  alarmFlag?: '1' | '2' | false;
  /** Whether the name may be changed. */
  canEditBuyer?: boolean;
}

/** The buyer management list, or a page that gets the new buyer. */
export type NewBuyerParams = ({ tag: 'addBuyer' } | AskingPage) & { buyerInfo?: NewBuyerInfo };

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    AddBuyerFormPage: ModifyBuyerParams | NewBuyerParams;
  }
}
