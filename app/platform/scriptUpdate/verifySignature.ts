import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

const publicExponent = 65537;

/** What stands before a SHA-256 digest in an RSA signature (PKCS #1 v1.5). */
const digestInfo = '3031300d060960864801650304020105000420';

/** 65537 is a power of two and one: squaring sixteen times, then one multiplication. */
function raise(base: bigint, modulus: bigint): bigint {
  let result = base;
  for (let bit = publicExponent >> 1; bit > 0; bit >>= 1) result = (result * result) % modulus;
  return (result * base) % modulus;
}

const isHex = (text: string) => /^[\da-f]+$/i.test(text);

/**
 * Whether `signature` is the RSA signature of `text` by the key with this modulus. The whole padded block is
 * built and compared, so that nothing in it is left unread.
 */
export function verifySignature(text: string, signature: string, modulus: string): boolean {
  if (!isHex(signature) || !isHex(modulus) || signature.length !== modulus.length) return false;
  const key = BigInt(`0x${modulus}`);
  const signed = BigInt(`0x${signature}`);
  if (signed >= key) return false;
  const tail = `00${digestInfo}${bytesToHex(sha256(utf8ToBytes(text)))}`;
  const expected = `0001${'f'.repeat(modulus.length - 4 - tail.length)}${tail}`;
  return raise(signed, key).toString(16).padStart(modulus.length, '0') === expected;
}
