import type { Maybe } from '@/core/api/types';

const LONGEST = 7;

/** A supplier in a narrow line: the truck's number and the stock behind him have to stay in sight. */
export const shortSupplier = (name: Maybe<string>): string =>
  name && name.length > LONGEST ? `${name.slice(0, LONGEST - 1)}…` : (name ?? '');
