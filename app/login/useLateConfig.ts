import { useEffect, useReducer, useState } from 'react';
import { startAwakeTimer } from '../core/startAwakeTimer';
import { useAppDispatch, useAppSelector } from '../core/store/hooks';
import { configManager } from './config/configManager';
import { CONFIG_PATIENCE, fetchConfig } from './configActions';

export const LATE_CONFIG = '商行配置未加载';

/**
 * Without the stall's configuration nobody can sell, whatever else has come. Once somebody has waited for it for a while
 * the result asks for it at once; until then there is none.
 */
export function useLateConfig(): (() => void) | undefined {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector(() => !configManager.havConfig());
  const [tries, countTry] = useReducer((count: number) => count + 1, 0);
  const [isLate, setIsLate] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each try has a while of its own
  useEffect(() => {
    if (!isMissing) return undefined;
    const stop = startAwakeTimer(() => setIsLate(true), CONFIG_PATIENCE);
    return () => {
      stop();
      setIsLate(false);
    };
  }, [isMissing, tries]);
  if (!isMissing || !isLate) return undefined;
  return () => {
    // The notice answers the tap by going. It comes back if this is in vain, too.
    countTry();
    void dispatch(fetchConfig(true));
  };
}
