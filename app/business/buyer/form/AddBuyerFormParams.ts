import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';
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

/** A buyer as buyer detail knows it. */
export interface ModifiedBuyerInfo {
  buyerId: Id;
  name: string;
  phone?: Maybe<string>;
  /** The remark: all of the buyer's plates, with blanks between them. */
  plateNumber?: Maybe<string>;
  /** Uses the buyers' mini program. */
  isBindProgram?: Maybe<boolean>;
  shareBillPermission?: Maybe<boolean>;
  creditAlarm?: Operand;
  creditRemindTime?: Operand;
  /** Only false means disabled. */
  enable?: Maybe<boolean>;
  categoryId?: Maybe<Id>;
  categoryName?: Maybe<string>;
  purchaseCount?: Maybe<Id>;
}

export interface ModifyBuyerParams {
  tag: 'modifyBuyer';
  buyerInfo: ModifiedBuyerInfo;
  /** What to begin with: "1" the credit limit, "2" the credit period. */
  alarmFlag?: '1' | '2' | false;
  /** Whether the name may be changed. */
  canEditBuyer?: boolean;
}

/** A buyer has bound the mini program and needs a phone. */
export interface BindBuyerPhoneParams {
  tag: 'bindBuyerPhone';
  buyerInfo: { buyerId?: Maybe<Id> };
}

/** The buyer management list, or a page that gets the new buyer. */
export type NewBuyerParams = ({ tag: 'addBuyer' } | AskingPage) & { buyerInfo?: NewBuyerInfo };

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    AddBuyerFormPage: ModifyBuyerParams | BindBuyerPhoneParams | NewBuyerParams;
  }
}
