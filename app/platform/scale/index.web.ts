/*
 * Plays a scale in the browser from the state that `standBesidePhone` keeps. After
 * `updateReceiveData(1)`, changes of that state go to the listeners while the scale is connected
 * and has a value.
 */
import { standBesidePhone } from '../besidePhone';
import type { Scale } from './types';

export type { Scale } from './types';

interface ScaleState {
  isOn: boolean;
  value: string;
  unit: string;
}

const scale = standBesidePhone<ScaleState>('scale', { id: 'scale-beside-phone', name: 'ZZB-30' }, false);

const listeners = new Set<(reading: string) => void>();
let stopReadings: (() => void) | undefined;

function sendReading(): void {
  const { value, unit } = scale.readState();
  if (!scale.isConnected() || !value) return;
  // The copy keeps this round steady when a listener adds or removes one during it.
  for (const listener of [...listeners]) listener(`${value} ${unit}`);
}

export const ScaleModule: Scale = {
  connect: scale.connect,
  disconnect: scale.disconnect,
  findDevices: scale.findDevices,

  getConnectStatus: async () => scale.isConnected(),

  updateReceiveData(flag) {
    // The earlier subscription ends first, so asking twice for readings doesn't bring them twice.
    stopReadings?.();
    stopReadings = flag === 1 ? scale.onChange(sendReading) : undefined;
    // The value that already stands is told without waiting for a change.
    if (flag === 1) sendReading();
  },

  onScaleValueNotify(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
