import { cbc } from '@noble/ciphers/aes.js';
import { gunzipSync, strFromU8, strToU8, unzlibSync } from 'fflate';
import { settings } from '../settings';
import { fromBase64, toBase64 } from './base64';

export const staticKeyStr = settings.cipherKey;
export const staticIvStr = settings.cipherIv;

const cipher = (key: string, iv: string) => cbc(strToU8(key), strToU8(iv));

const decompress = (bytes: Uint8Array) => {
  try {
    return gunzipSync(bytes);
  } catch {
    return unzlibSync(bytes);
  }
};

/** For page parameters. Not the inverse of `decryptString`: answers are compressed as well. */
export const encryptString = (text: string, key = staticKeyStr, iv = staticIvStr): string =>
  toBase64(strToU8(toBase64(cipher(key, iv).encrypt(strToU8(text)))));

/**
 * Opens an encrypted answer field. Gives nothing for an empty field and the empty text when what was encrypted
 * is no compressed text; throws when the field itself cannot be decoded or decrypted.
 */
export const decryptString = (
  data: string | null | undefined,
  key = staticKeyStr,
  iv = staticIvStr,
): string | undefined => {
  if (!data) return undefined;
  const encrypted = fromBase64(strFromU8(fromBase64(data)));
  const packed = strFromU8(cipher(key, iv).decrypt(encrypted));
  try {
    return strFromU8(decompress(fromBase64(packed.replace(/[^A-Za-z0-9+/=]/g, ''))));
  } catch {
    return '';
  }
};
