import { useEffect, useEffectEvent, useState } from 'react';
import { ScaleModule } from '@/platform/scale';
import { getScaleUnitName } from '../cart/goodsPackUtil';

/** The scale tells nobody that it is lost. So often it is asked, in ms. */
const CHECK_INTERVAL = 1000;

const unknown = { value: '', unit: '' };

let listeners = 0;

/** Asks for readings. Pages with a scale may lie on each other: it goes on for as long as one of them listens. */
function receiveReadings(): () => void {
  listeners += 1;
  ScaleModule.updateReceiveData(1);
  return () => {
    listeners -= 1;
    if (listeners === 0) ScaleModule.updateReceiveData(0);
  };
}

/** The weight on the scale, and whether there is one; `undefined` as long as that isn't known. */
export function useScale(isNeeded: boolean, onStatusChange?: (isConnected: boolean) => void) {
  const [isConnected, setIsConnected] = useState<boolean>();
  const [reading, setReading] = useState(unknown);

  useEffect(() => {
    if (!isNeeded || !isConnected) return;
    const stopListening = ScaleModule.onScaleValueNotify((text) => {
      const [value, unit] = text.split(' ');
      if (value !== undefined && unit) setReading({ value, unit: getScaleUnitName(unit) });
    });
    const stopReadings = receiveReadings();
    return () => {
      stopReadings();
      stopListening();
      // What lay there when the scale was lost isn't what lies there now.
      setReading(unknown);
    };
  }, [isNeeded, isConnected]);

  const report = useEffectEvent((connected: boolean) => onStatusChange?.(connected));
  useEffect(() => {
    if (isConnected === undefined) return;
    report(isConnected);
    return () => report(false);
  }, [isConnected]);

  useEffect(() => {
    let hasLeft = false;
    const check = async () => {
      const connected = await ScaleModule.getConnectStatus();
      if (!hasLeft) setIsConnected(connected);
    };
    void check();
    const timer = setInterval(check, CHECK_INTERVAL);
    return () => {
      hasLeft = true;
      clearInterval(timer);
    };
  }, []);

  return { isConnected, reading };
}
