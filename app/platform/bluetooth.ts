/** A device near the phone. Whatever else its module tells about it is kept as it came. */
export interface BluetoothDevice {
  /** The key to connect it. */
  id: string;
  name?: string;
  [field: string]: unknown;
}

/**
 * Looks for devices and reports the whole list whenever it has changed; returns the way to stop. Phones stop by
 * themselves after a while. A connected device doesn't answer on every phone: `saved` is listed there all the same.
 */
export type FindDevices = (
  onDevices: (devices: readonly BluetoothDevice[]) => void,
  saved?: BluetoothDevice | null,
) => () => void;
