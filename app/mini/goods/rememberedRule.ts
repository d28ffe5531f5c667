import type { Id, Maybe } from '@/core/api/types';
import { getOwner } from '@/login/getLocalStorageKey';

/** Where the sale rule is kept that somebody of the stall has chosen last for the goods. */
export const getRuleKey = ({ batchItemId }: { batchItemId?: Maybe<Id> }): string =>
  `rule-${getOwner().stallId}-${batchItemId}`;
