type Library = typeof import('pinyin-pro');

let library: Library | undefined;

/**
 * Fetches the conversion, a file of its own that is larger than the rest of a first screen. Each stack asks for it once
 * its first screen stands; whoever can wait may await it.
 */
export const loadPinyin = async (): Promise<Library> => {
  library ??= await import('pinyin-pro');
  return library;
};

/** The library builds its tables at the first reading, which takes longer than thousands of names after it. */
export async function preparePinyin(): Promise<void> {
  const { pinyin } = await loadPinyin();
  pinyin('一');
}

/**
 * The reading of each character where it stands, without tones; other characters stand for themselves. There are no
 * readings until `loadPinyin` has finished.
 */
export const pinyinReadings = (text: string): string[] | undefined =>
  library?.pinyin(text, { toneType: 'none', type: 'array' });

const knownReadings = new Map<string, string[]>();

/** All readings of a character, the usual one first; none until `loadPinyin` has finished. */
function readingsOf(character: string): readonly string[] {
  if (!library) return [];
  let readings = knownReadings.get(character);
  if (!readings) {
    readings = library.pinyin(character, { toneType: 'none', type: 'array', multiple: true });
    knownReadings.set(character, readings);
  }
  return readings;
}

/** Whether the character has this reading in any word. Much faster than reading the word. */
export const canBeRead = (character: string, reading: string): boolean =>
  readingsOf(character).includes(reading);

/** How the character is read by itself. Without a reading it stands for itself. */
export const usualReading = (character: string): string => readingsOf(character)[0] ?? character;

const LETTERS = 'ABCDEFGHJKLMNOPQRSTWXYZ';
/** The first character of each letter in the order of a Chinese dictionary. */
const FIRST_OF_LETTER = '阿八嚓哒妸发旮哈讥咔垃妈拏噢妑七呥扨它穵夕丫帀';

let collator: Intl.Collator | undefined;

/** Good for nearly every character; it only misses the usual reading of some that have several. */
const letterByDictionaryOrder = (character: string): string => {
  if (!/[\u4e00-\u9fa5]/.test(character)) return character;
  collator ??= new Intl.Collator('zh-CN');
  let letter = character;
  for (let i = 0; i < LETTERS.length; i++) {
    if (collator.compare(character, FIRST_OF_LETTER.charAt(i)) < 0) break;
    letter = LETTERS.charAt(i);
  }
  return letter;
};

const knownInitials = new Map<string, string>();

/** Upper-case first letter of a character's pinyin; a character without a reading stands for itself. */
export const pinyinInitial = (character: string): string => {
  if (!library) return letterByDictionaryOrder(character).charAt(0).toUpperCase();
  let initial = knownInitials.get(character);
  if (initial === undefined) {
    const reading = library.pinyin(character, { pattern: 'first', toneType: 'none' });
    initial = reading.charAt(0).toUpperCase();
    knownInitials.set(character, initial);
  }
  return initial;
};
