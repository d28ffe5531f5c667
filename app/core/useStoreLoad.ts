import { useCallback, useRef, useState } from 'react';
import type { ApiFailure } from './http/ApiResult';
import { quietly } from './http/tellOfFailure';
import { useLatest } from './useLatest';
import { useReconnection } from './useReconnection';

interface Outcome<Query> {
  isLoading: boolean;
  /** What was asked for last. */
  query?: Query;
  /** Why the last load brought nothing; gone as soon as another try begins. */
  refusal?: ApiFailure;
}

/**
 * As `useLoad`, for rows that an action looks for and puts into the store. `request` resolves with why they didn't come.
 * `retry`, and the network when it is back after a failure, ask for the same as the last time.
 */
export function useStoreLoad<Query>(request: (query: Query) => Promise<ApiFailure | undefined>) {
  // The owner asks for the first rows as soon as it is there.
  const [outcome, setOutcome] = useState<Outcome<Query>>({ isLoading: true });
  const latestRequest = useLatest(request);
  const last = useRef<{ query: Query }>(undefined);

  const load = useCallback(async (query: Query): Promise<void> => {
    const own = { query };
    last.current = own;
    setOutcome({ isLoading: true, query });
    const refusal = await quietly(() => latestRequest.current(query));
    if (own === last.current) setOutcome({ isLoading: false, query, refusal });
  }, []);
  const retry = useCallback(() => {
    if (last.current) void load(last.current.query);
  }, [load]);

  useReconnection(() => {
    if (outcome.refusal) retry();
  });
  return { ...outcome, load, retry };
}
