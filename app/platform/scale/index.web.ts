import type { Scale } from './types';

export type { Scale } from './types';

// The scale of the browser stands beside the phone frame: that page keeps its state under this key.
const KEY = 'scale';

interface ScaleState {
  isConnected?: boolean;
  value?: string;
  unit?: string;
}

function readState(): ScaleState {
  try {
    return JSON.parse(localStorage.getItem(KEY) ?? '{}') ?? {};
  } catch {
    return {};
  }
}

/** Hears of changes that the page of the scale makes. */
function onChange(listener: () => void): () => void {
  const hear = ({ key }: StorageEvent) => {
    if (key === KEY) listener();
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}

const listeners = new Set<(reading: string) => void>();
let stopReadings: (() => void) | undefined;

function sendReading(): void {
  const { isConnected, value, unit } = readState();
  if (!isConnected || !value) return;
  for (const listener of [...listeners]) listener(`${value} ${unit}`);
}

export const ScaleModule: Scale = {
  // The page of the scale connects it by itself, and no other one is found yet.
  connect: () => undefined,
  disconnect: () => undefined,
  findDevices: () => () => undefined,

  getConnectStatus: async () => Boolean(readState().isConnected),

  updateReceiveData(flag) {
    stopReadings?.();
    stopReadings = flag === 1 ? onChange(sendReading) : undefined;
    if (flag === 1) sendReading();
  },

  onScaleValueNotify(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },

  watchConnection(listener) {
    const tell = () => listener(Boolean(readState().isConnected));
    tell();
    return onChange(tell);
  },
};
