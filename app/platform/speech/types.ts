/** Speaks a text after those still being spoken. An engine error silences the text and nothing else. */
export type Speak = (text: string) => void;
