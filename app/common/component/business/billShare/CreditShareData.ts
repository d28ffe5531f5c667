import type { Id, Maybe } from '@/core/api/types';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { Operand } from '@/core/num';

/** `all` sends the whole bill, `choose` one of chosen orders, `signature` asks to sign for what isn't signed yet. */
export type CreditShareType = 'all' | 'choose' | 'signature';

/** The buyer whose credit is shared. Any record of a buyer that has these fields will do. */
export interface CreditShareData {
  /** 0 is the temporary buyer. */
  buyerId: Id;
  buyerName?: Maybe<string>;
  firstCreditTime?: Maybe<Id>;
  /** What he owes, where the page knows it. */
  creditAmount?: Operand;
}

/** Of the page that shares. */
export type SharingPage = Pick<PageNavigation, 'dispatch' | 'isFocused' | 'addListener'>;
