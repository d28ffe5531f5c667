import type { Id, Maybe } from './api/types';

const isState = (value: Maybe<Id>, state: number): boolean =>
  value != null && value !== '' && Number(value) === state;

/** Nobody sells them until they are enabled. Without a status, goods are on sale. */
export const isDisabled = ({ productStatus }: { productStatus?: Maybe<Id> }): boolean =>
  isState(productStatus, 0);

/** Their sale has ended in this batch. */
export const isStopped = ({ status }: { status?: Maybe<Id> }): boolean => isState(status, 6);
