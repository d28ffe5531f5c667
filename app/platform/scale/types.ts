import type { FindDevices } from '../bluetooth';

/** A Bluetooth scale. */
export interface Scale {
  /** Asks for the connection. Only `getConnectStatus` tells whether it came about. */
  connect(id: string): void;
  disconnect(): void;
  findDevices: FindDevices;
  getConnectStatus(): Promise<boolean>;
  /** 1 asks for readings, 0 stops them. */
  updateReceiveData(flag: 0 | 1): void;
  /** Hears readings such as "1.25 kg" or "3 sj"; returns the way to stop. */
  onScaleValueNotify(listener: (reading: string) => void): () => void;
}
