import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '../../../platform/backKey';

/** While the calling component is shown, the back key does this and nothing else. */
export function useBackKey(action: () => void): void {
  const act = useEffectEvent(action);
  useEffect(
    () =>
      onBackKey(() => {
        act();
        return true;
      }),
    [],
  );
}
