import { useCallback, useRef, useState } from 'react';
import type { ApiFailure } from './http/ApiResult';
import { quietly } from './http/tellOfFailure';
import { usePageLoad } from './navigation/OpenPage';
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
 * "first": other rows than before; "next": more rows; "again": as many as there are, so that nobody who comes back to the
 * page loses his place.
 */
type Part = 'first' | 'next' | 'again';

/**
 * As `useLoad`, for rows that an action looks for and puts into the store. `request` resolves with why they didn't come.
 * `retry`, and the network when it is back after a failure, ask for the same as the last time. `getAll` names the rows
 * that are there.
 */
export function useStoreLoad<Query>(
  request: (query: Query) => Promise<ApiFailure | undefined>,
  getAll: () => NoInfer<Query>,
) {
  // The owner asks for the first rows as soon as it is there.
  const [outcome, setOutcome] = useState<Outcome<Query>>({ isLoading: true });
  const latestRequest = useLatest(request);
  const last = useRef<{ query: Query; part: Part }>(undefined);
  const onPage = usePageLoad(() => void ask(getAll(), 'again'));

  const ask = useCallback(
    async (query: Query, part: Part): Promise<void> => {
      const own = { query, part };
      last.current = own;
      if (part !== 'next') onPage.begin();
      if (part !== 'again') setOutcome({ isLoading: true, query });
      const refusal = await quietly(() => latestRequest.current(query));
      if (own !== last.current) return;
      if (part !== 'next') onPage.end(part === 'again' && refusal !== undefined);
      setOutcome({ isLoading: false, query, refusal });
    },
    [onPage],
  );
  const load = useCallback((query: Query) => ask(query, 'first'), [ask]);
  const loadMore = useCallback((query: Query) => ask(query, 'next'), [ask]);
  const retry = useCallback(() => {
    if (last.current) void ask(last.current.query, last.current.part);
  }, [ask]);

  useReconnection(() => {
    if (outcome.refusal) retry();
  });
  return { ...outcome, load, loadMore, retry };
}
