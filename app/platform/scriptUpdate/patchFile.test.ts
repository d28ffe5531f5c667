/*
 * Checks that `fetchPatch` gives out the bytes of a correctly signed patch and rejects altered
 * ones. A key pair made for the run signs one good answer; the cases then change something about
 * the answer, the package or the served code, and a faked `fetch` delivers it.
 */
import { createHash, generateKeyPairSync, sign } from 'node:crypto';
import { fetchPatch, signedText } from './patchFile';
import type { UpdateAnswer } from './types';

const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
/**
 * `verifySignature` wants modulus and signature equally long: 2048 bits are 256 bytes, so 512
 * hexadecimal digits for both.
 */
const modulus = Buffer.from(publicKey.export({ format: 'jwk' }).n ?? '', 'base64url').toString('hex');
const code = 'console.log("patched")';

const good: UpdateAnswer = {
  expired: false,
  upToDate: false,
  url: 'https://updates.example.invalid/3.bundle',
  hash: createHash('sha256').update(code).digest('hex'),
  metaInfo: '{"version":"3","type":"force"}',
};
/**
 * With an RSA key `sign` pads by PKCS #1 v1.5 unless told otherwise, which is the form that
 * `verifySignature` rebuilds.
 */
const signature = sign('sha256', Buffer.from(signedText('key', '12', good)), privateKey).toString('hex');

function download(answer: UpdateAnswer, versionCode = '12', served = code) {
  global.fetch = jest.fn(async () => new Response(served));
  return fetchPatch(answer, signedText('key', versionCode, answer), modulus);
}

test('gives the bytes that the publisher signed', async () => {
  const bytes = await download({ ...good, signature });
  expect(Buffer.from(bytes).toString()).toBe(code);
});

const otherCode = 'steal()';
/**
 * This hash fits the other code, so comparing the bytes with it would succeed. The signature has
 * to refuse the patch, because the hash is part of the signed text.
 */
const otherHash = createHash('sha256').update(otherCode).digest('hex');

test.each([
  { name: 'an open connection', change: { url: 'http://updates.example.invalid/3.bundle' } },
  { name: 'no signature', change: { signature: undefined } },
  { name: 'a changed note', change: { metaInfo: '{"version":"3"}' } },
  { name: 'a patch for another package', versionCode: '13' },
  { name: 'other code than the signed one', served: otherCode },
  { name: 'other code with its own, unsigned hash', change: { hash: otherHash }, served: otherCode },
])('refuses $name', async ({ change, versionCode, served }) => {
  await expect(download({ ...good, signature, ...change }, versionCode, served)).rejects.toThrow();
});
