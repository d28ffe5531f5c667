import { network } from '../platform/network';

/** Stands in for the device's connection: the result tells all who listen since whether there is one. */
export function spyOnConnection() {
  const listeners = new Set<(isConnected: boolean) => void>();
  const spy = jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  });
  return {
    setConnected(isConnected: boolean): void {
      for (const listen of [...listeners]) listen(isConnected);
    },
    restore: () => spy.mockRestore(),
  };
}
