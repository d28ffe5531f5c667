import { usualReading } from '@/core/pinyin';

/** A character that repeats may be found in the same place twice. */
function holdsInOrder(name: string, characters: readonly string[]): boolean {
  let place = 0;
  return characters.every((character) => {
    place = name.indexOf(character, place);
    return place >= 0;
  });
}

/**
 * The names that somebody could take for `typed`: they contain it, hold its characters in order, or sound the same.
 * `ownName` is the saved name of the buyer who is being changed.
 */
export function getSimilarBuyerNames(typed: string, names: readonly string[], ownName?: string): string[] {
  const characters = [...typed];
  const readings = characters.map(usualReading);
  const soundsSame = (name: string): boolean => {
    if (name.length !== typed.length) return false;
    return [...name].every((character, index) => usualReading(character) === readings[index]);
  };
  const own = ownName === undefined ? -1 : names.indexOf(ownName);
  return names.filter((name, index) => index !== own && (holdsInOrder(name, characters) || soundsSame(name)));
}
