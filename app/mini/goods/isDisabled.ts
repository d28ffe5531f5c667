import type { Id, Maybe } from '@/core/api/types';

const DISABLED = 0;

/** Without a status, goods are on sale. */
export const isDisabled = ({ productStatus }: { productStatus?: Maybe<Id> }): boolean =>
  productStatus != null && productStatus !== '' && Number(productStatus) === DISABLED;
