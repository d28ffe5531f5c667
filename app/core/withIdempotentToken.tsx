import { type ComponentType, useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { Loading } from '@/common/component/loading.screen/Loading';
import { appActionTypes } from '../login/appActionTypes';
import { apiService } from './api/apiService';
import { quietly } from './http/tellOfFailure';
import { useAppDispatch } from './store/hooks';
import type { AppDispatch, RootState } from './store/types';

export interface IdempotentTokenProps {
  /** Marks one submission; null until the screen holds a token. */
  idempotentToken: string | null;
  /**
   * Sees to a token and then calls back, or never when there is none to be had. The callback gets the token,
   * because the handler that asked for it still sees the properties from before.
   */
  getIdempotentToken: (callback?: (token: string) => void) => void;
  dispatch: AppDispatch;
}

type Callback = (token: string) => void;

const REUSE_TIME = 60_000;

/** Gives a screen a token before its user submits what must not happen twice. */
export function withIdempotentToken<Props extends Partial<IdempotentTokenProps>>(
  Screen: ComponentType<Props>,
) {
  return function WithIdempotentToken(props: Omit<Props, keyof IdempotentTokenProps>) {
    const dispatch = useAppDispatch();
    const { getState } = useStore<RootState>();
    const [held, setHeld] = useState<{ token: string | null }>({ token: null });
    const waiting = useRef<Callback[]>([]);
    const hasAsked = useRef(false);

    const getIdempotentToken = useCallback(
      async (callback?: Callback) => {
        const take = (token: string) => {
          if (callback) waiting.current.push(callback);
          setHeld({ token });
        };
        const { time, idempotentToken } = getState().idempotentToken;
        if (idempotentToken && time !== null && time + REUSE_TIME > Date.now()) {
          take(idempotentToken);
          return;
        }
        // Without a callback the screen only makes ready: nobody waits.
        const endWait = callback && Loading.waitingTouch();
        const result = await (callback
          ? apiService.getIdempotentToken()
          : quietly(() => apiService.getIdempotentToken()));
        endWait?.();
        if (result.code !== 200) return;
        dispatch({
          type: appActionTypes.GET_IDEMPOTENT_TOKEN,
          data: { time: Date.now(), idempotentToken: result.data },
        });
        take(result.data);
      },
      [dispatch, getState],
    );

    useEffect(() => {
      // Only once: a logout exchanges the store under the open screens, which must not ask again then.
      if (hasAsked.current) return;
      hasAsked.current = true;
      getIdempotentToken();
    }, [getIdempotentToken]);

    // Callbacks run when the screen has been drawn with the token.
    useEffect(() => {
      const { token } = held;
      if (token) for (const callback of waiting.current.splice(0)) callback(token);
    }, [held]);

    // The two sets of properties make up what the screen takes, which the compiler can't see through Omit.
    const screenProps = {
      ...props,
      idempotentToken: held.token,
      getIdempotentToken,
      dispatch,
    } as unknown as Props;
    return <Screen {...screenProps} />;
  };
}
