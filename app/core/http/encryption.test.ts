/*
 * Checks both directions of the cipher against Node's crypto and zlib, so that a mistake shared by
 * encryptString and decryptString can't hide. Answer fields are sealed here in the order that
 * decryptString undoes: packed text, AES, then Base64 twice.
 */
import { createCipheriv, createDecipheriv } from 'node:crypto';
import { deflateSync, gzipSync } from 'node:zlib';
import { decryptString, encryptString } from './encryption';

const KEY = '0123456789abcdef';
const IV = 'fedcba9876543210';
const JSON_TEXT = '{"name":"张三","a":1}';

const seal = (packed: string) => {
  const cipher = createCipheriv('aes-128-cbc', KEY, IV);
  const bytes = Buffer.concat([cipher.update(packed, 'utf8'), cipher.final()]);
  return Buffer.from(bytes.toString('base64')).toString('base64');
};

test.each([
  ['gzip', gzipSync(JSON_TEXT).toString('base64'), JSON_TEXT],
  ['zlib', deflateSync(JSON_TEXT).toString('base64'), JSON_TEXT],
  [
    'line breaks in the packed text',
    gzipSync(JSON_TEXT).toString('base64').replace(/.{9}/g, '$& \r\n'),
    JSON_TEXT,
  ],
  ['no compressed text', Buffer.from('plain').toString('base64'), ''],
  ['nothing packed', '', ''],
])('opens an answer field: %s', (_what, packed, expected) => {
  expect(decryptString(seal(packed), KEY, IV)).toBe(expected);
});

test('an empty field gives nothing, a damaged one an error', () => {
  expect(decryptString('')).toBeUndefined();
  expect(decryptString(null)).toBeUndefined();
  // With the right key this text would give '', as it isn't compressed; with key and IV swapped
  // the decryption itself fails, before the step that turns errors into ''.
  expect(() => decryptString(seal(JSON_TEXT), IV, KEY)).toThrow();
});

test('encrypts with two Base64 layers and no compression', () => {
  // Only the outer layer comes off here; the decipher reads the inner Base64 itself and must find
  // the plain JSON.
  const inner = Buffer.from(encryptString(JSON_TEXT, KEY, IV), 'base64').toString();
  const decipher = createDecipheriv('aes-128-cbc', KEY, IV);
  expect(decipher.update(inner, 'base64', 'utf8') + decipher.final('utf8')).toBe(JSON_TEXT);
});
