// Not every phone's script engine offers btoa and atob, and no request leaves the app without a signature.

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

export const toBase64 = (bytes: Uint8Array): string => {
  let text = '';
  for (let from = 0; from < bytes.length; from += 3) {
    const left = bytes.length - from;
    const group = (bytes[from] << 16) | ((bytes[from + 1] ?? 0) << 8) | (bytes[from + 2] ?? 0);
    text += ALPHABET[group >> 18] + ALPHABET[(group >> 12) & 63];
    text += left > 1 ? ALPHABET[(group >> 6) & 63] : '=';
    text += left > 2 ? ALPHABET[group & 63] : '=';
  }
  return text;
};

const sixBits = new Int16Array(128).fill(-1);
for (let value = 0; value < ALPHABET.length; value++) sixBits[ALPHABET.charCodeAt(value)] = value;

/** Skips white space; throws on anything else that is no Base64. */
export const fromBase64 = (text: string): Uint8Array => {
  const digits = text.replace(/\s/g, '').replace(/={1,2}$/, '');
  if (digits.length % 4 === 1) throw new Error('Base64 text is cut off');
  const bytes = new Uint8Array(Math.floor((digits.length * 3) / 4));
  let bits = 0;
  let to = 0;
  for (let i = 0; i < digits.length; i++) {
    const value = sixBits[digits.charCodeAt(i)] ?? -1;
    if (value < 0) throw new Error('Not a Base64 text');
    bits = (bits << 6) | value;
    // The first digit of four completes no byte.
    if (i % 4 !== 0) bytes[to++] = bits >> (6 - 2 * (i % 4));
  }
  return bytes;
};
