const WORD_JOINER = '\u2060';

/** A line may end between any two Chinese characters: such a word goes to the next one as a whole. */
export const inOnePiece = (word: string): string => [...word].join(WORD_JOINER);
