import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/** Tells a file by its content. */
export async function digestFile(uri: string): Promise<string | undefined> {
  const bytes = await (await fetch(uri)).arrayBuffer();
  return bytesToHex(md5(new Uint8Array(bytes)));
}
