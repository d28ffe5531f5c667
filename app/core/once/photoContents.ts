import { notes } from '@/platform/notes';

const KEY = 'photoContents';
/** More than are taken while a draft lies. */
const KEPT = 500;

type Contents = readonly (readonly [address: string, digest: string])[];

const read = () => notes.getRecord<Contents>(KEY) ?? [];

/** A photo has another address each time that it is uploaded: these tell which of them are the same. */
export const photoContents = {
  keep: (address: string, digest: string): void =>
    notes.setRecord(KEY, [...read(), [address, digest]].slice(-KEPT)),

  /** For each photo what it shows, or its address where that isn't known. */
  of(addresses: readonly unknown[]): unknown[] {
    const contents = new Map<unknown, string>(addresses.length > 0 ? read() : []);
    return addresses.map((address) => contents.get(address) ?? address);
  },
};
