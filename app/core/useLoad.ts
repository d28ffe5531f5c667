import { type DependencyList, useCallback, useEffect, useRef, useState } from 'react';
import type { ApiFailure, ApiResult } from './http/ApiResult';
import { quietly } from './http/tellOfFailure';
import { useLatest } from './useLatest';
import { useReconnection } from './useReconnection';

export interface Load<Data> {
  /** What the last good answer brought; null if it brought nothing. A refused reload leaves it. */
  data?: Data;
  /** Why the last load brought nothing; gone as soon as another try begins. */
  refusal?: ApiFailure;
  load: () => Promise<void>;
}

type Request<Data> = () => Promise<ApiResult<Data>>;

const nothingYet = {};

function useRequest<Data>(request: Request<Data>) {
  const [outcome, setOutcome] = useState<Omit<Load<Data>, 'load'>>(nothingYet);
  const latestRequest = useLatest(request);
  const newest = useRef(0);
  const isMissing = useRef(false);

  const load = useCallback(async () => {
    const own = ++newest.current;
    isMissing.current = true;
    setOutcome((before) => (before.refusal ? { data: before.data } : before));
    const result = await quietly(latestRequest.current);
    if (own !== newest.current) return;
    isMissing.current = result.code !== 200;
    // Backends leave data out that is null. To screens nothing would mean that they are still to wait.
    if (result.code === 200) setOutcome({ data: result.data ?? (null as Data) });
    else setOutcome(({ data }) => ({ data, refusal: result }));
  }, []);

  useReconnection(() => {
    if (isMissing.current) void load();
  });
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  return { outcome, setOutcome, load };
}

/**
 * What a request brings to a screen. Answers that come after a newer load has begun, or after the screen has gone,
 * don't count. What has not arrived is asked for again once the network is back.
 *
 * It loads at once, and when one of `deps` changes; what belonged to the old ones is gone then.
 */
export function useLoad<Data>(request: Request<Data>, deps: DependencyList = []): Load<Data> {
  const { outcome, setOutcome, load } = useRequest(request);
  useEffect(() => {
    setOutcome(nothingYet);
    void load();
    // biome-ignore lint/correctness/useExhaustiveDependencies: the linter checks them where the hook is called
  }, deps);
  return { ...outcome, load };
}

/** As `useLoad`, for a piece whose owner tells when to load. */
export function useLoadOnDemand<Data>(request: Request<Data>): Load<Data> {
  const { outcome, load } = useRequest(request);
  return { ...outcome, load };
}
