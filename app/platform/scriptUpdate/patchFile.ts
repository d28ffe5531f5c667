import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import type { UpdateAnswer } from './types';
import { verifySignature } from './verifySignature';

/** What the publisher signs: a patch holds for one app, one installed package and one note. */
export const signedText = (appKey: string, versionCode: string, { hash, metaInfo = '' }: UpdateAnswer) =>
  [appKey, versionCode, hash, metaInfo].join('\n');

const overHttps = (address: string | undefined): address is string => /^https:\/\//i.test(address ?? '');

/** Downloads a patch and gives its bytes only when they are what the publisher signed. */
export async function fetchPatch(
  answer: UpdateAnswer,
  text: string,
  modulus: string,
): Promise<Uint8Array<ArrayBuffer>> {
  if (!overHttps(answer.url)) throw new Error('A script update is downloaded over HTTPS only');
  if (!verifySignature(text, answer.signature ?? '', modulus)) {
    throw new Error('The script update is not signed by its publisher');
  }
  const response = await fetch(answer.url);
  if (!response.ok) throw new Error(`The script update could not be downloaded: ${response.status}`);
  const bytes = new Uint8Array(await response.arrayBuffer());
  if (bytesToHex(sha256(bytes)) !== answer.hash?.toLowerCase())
    throw new Error('The script update is damaged');
  return bytes;
}
