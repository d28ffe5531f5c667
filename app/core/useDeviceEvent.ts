import { useEffect } from 'react';
import { type DeviceEvents, deviceEvents } from '../platform/deviceEvents';
import { useLatest } from './useLatest';

/** Hears an event for as long as the component is there; `listener` is always the one of the last drawing. */
export function useDeviceEvent<Name extends keyof DeviceEvents>(
  name: Name,
  listener: (payload: DeviceEvents[Name]) => void,
): void {
  const latest = useLatest(listener);
  useEffect(() => {
    const subscription = deviceEvents.addListener(name, (payload) => latest.current(payload));
    return () => subscription.remove();
  }, [name]);
}
