import { useEffect } from 'react';
import { network } from '../platform/network';
import { useLatest } from './useLatest';

/** Runs `act` each time the network is back. */
export function useReconnection(act: () => void): void {
  const latest = useLatest(act);
  useEffect(
    () =>
      network.subscribe((isConnected) => {
        if (isConnected) latest.current();
      }),
    [],
  );
}
