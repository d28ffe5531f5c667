import { type DependencyList, useCallback, useEffect, useRef, useState } from 'react';
import type { ApiFailure, ApiResult } from './http/ApiResult';
import { isAnswer } from './http/isAnswer';
import { quietly } from './http/tellOfFailure';
import { usePageLoad } from './navigation/OpenPage';
import { useLatest } from './useLatest';
import { useReconnection } from './useReconnection';

export interface Load<Data> {
  /** What the last good answer brought; null if it brought nothing. It stays until the next answer comes. */
  data?: Data;
  /** Why the last load brought nothing; gone as soon as another try begins. */
  refusal?: ApiFailure;
  load: () => Promise<void>;
}

type Request<Data> = () => Promise<ApiResult<Data>>;

const nothingYet = {};

function useRequest<Data>(request: Request<Data>, follows: boolean) {
  const [outcome, setOutcome] = useState<Omit<Load<Data>, 'load'>>(nothingYet);
  const latestRequest = useLatest(request);
  const newest = useRef(0);
  const isMissing = useRef(false);
  const hasData = useRef(false);
  const onPage = usePageLoad(() => void load(), follows);

  const load = useCallback(async () => {
    const own = ++newest.current;
    isMissing.current = true;
    onPage.begin();
    setOutcome((before) => (before.refusal ? { data: before.data } : before));
    const result = await quietly(latestRequest.current);
    if (own !== newest.current) return;
    const isLoaded = result.code === 200;
    isMissing.current = !isLoaded;
    const keeps = hasData.current && !isAnswer(result);
    if (isLoaded || !isAnswer(result)) onPage.end(keeps);
    else onPage.refuse();
    hasData.current = isLoaded || keeps;
    // Backends leave data out that is null. To screens nothing would mean that they are still to wait.
    if (isLoaded) setOutcome({ data: result.data ?? (null as Data) });
    else setOutcome(({ data }) => ({ ...(keeps && { data }), refusal: result }));
  }, [onPage]);

  const clear = useCallback(() => setOutcome(nothingYet), []);
  const start = useCallback(() => {
    hasData.current = false;
    onPage.end(false);
    clear();
    void load();
  }, [clear, load, onPage]);

  useReconnection(() => {
    if (isMissing.current) void load();
  });
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  return { outcome, start, clear, load };
}

function useLoadFor<Data>(request: Request<Data>, deps: DependencyList, follows: boolean): Load<Data> {
  const { outcome, start, clear, load } = useRequest(request, follows);
  const [own, setOwn] = useState(deps);
  // While it is drawn: one buyer's orders would stand under the next one's name for a moment.
  if (deps.some((dep, place) => !Object.is(dep, own[place]))) {
    setOwn(deps);
    clear();
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the linter checks them where the hook is called
  useEffect(start, deps);
  return { ...outcome, load };
}

/**
 * What a request brings to a screen. Answers that come after a newer load has begun, or after the screen has gone,
 * don't count. What has not arrived is asked for again once the network is back.
 *
 * It loads at once, and when one of `deps` changes; what belonged to the old ones is gone then. It loads again when the
 * page is back on show and something has been booked meanwhile.
 */
export const useLoad = <Data>(request: Request<Data>, deps: DependencyList = []): Load<Data> =>
  useLoadFor(request, deps, true);

/** As `useLoad`, for a form or an unsaved choice: what somebody has entered stays, whatever is booked meanwhile. */
export const useLoadOnce = <Data>(request: Request<Data>, deps: DependencyList = []): Load<Data> =>
  useLoadFor(request, deps, false);

/** As `useLoad`, for a piece whose owner tells when to load first. */
export function useLoadOnDemand<Data>(request: Request<Data>): Load<Data> {
  const { outcome, load } = useRequest(request, true);
  return { ...outcome, load };
}
