import { strFromU8, strToU8 } from 'fflate';

// Not every phone's script engine offers btoa and atob, and no request leaves the app without a signature.

const alphabet = strToU8('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/');
const PADDING = 61;

const sixBits = new Int16Array(128).fill(-1);
alphabet.forEach((code, value) => {
  sixBits[code] = value;
});

export const toBase64 = (bytes: Uint8Array): string => {
  const text = new Uint8Array(Math.ceil(bytes.length / 3) * 4).fill(PADDING);
  for (let from = 0, to = 0; from < bytes.length; from += 3, to += 4) {
    const left = bytes.length - from;
    const group = (bytes[from] << 16) | ((bytes[from + 1] ?? 0) << 8) | (bytes[from + 2] ?? 0);
    text[to] = alphabet[group >> 18];
    text[to + 1] = alphabet[(group >> 12) & 63];
    if (left > 1) text[to + 2] = alphabet[(group >> 6) & 63];
    if (left > 2) text[to + 3] = alphabet[group & 63];
  }
  return strFromU8(text, true);
};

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
