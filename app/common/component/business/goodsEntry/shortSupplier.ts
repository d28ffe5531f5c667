import type { Maybe } from '@/core/api/types';
import { shorten } from '@/core/shorten';

const LONGEST = 7;

/** A supplier in a narrow line: the truck's number and the stock behind him have to stay in sight. */
export const shortSupplier = (name: Maybe<string>): string =>
  [...(name ?? '')].length > LONGEST ? shorten(name ?? '', LONGEST - 1) : (name ?? '');
