import { useEffect, useState } from 'react';
import type { BluetoothDevice, FindDevices } from '@/platform/bluetooth';

/** The devices near the phone, for as long as the component is there. */
export function useFoundDevices(
  findDevices: FindDevices,
  getSaved: () => BluetoothDevice | null,
): { devices: readonly BluetoothDevice[]; findAgain: () => void } {
  const [devices, setDevices] = useState<readonly BluetoothDevice[]>([]);
  const [search, setSearch] = useState({});
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search is one of its own
  useEffect(() => findDevices(setDevices, getSaved()), [findDevices, getSaved, search]);
  return { devices, findAgain: () => setSearch({}) };
}
