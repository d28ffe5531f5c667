/*
 * Builds the expected signature with Node's own hash and base64 from a text written by hand, so
 * that a slip in the app's encoding can't hide on both sides. The first table covers how
 * parameters become text, the second for which methods and options they are signed at all.
 */
import { createHash } from 'node:crypto';
import { settings } from '../settings';
import { signForParams } from './signForParams';

/** The server's side of the agreement, over a canonical text written by hand. */
const signatureOf = (canonicalText: string) =>
  createHash('md5')
    .update(Buffer.from(canonicalText + settings.signatureSalt).toString('base64'))
    .digest('hex');

// Capital M comes before small f, as the sort goes by character codes.
test.each<[string, object, string]>([
  [
    'sorts the top level only',
    { pageSize: 20, orderNo: 'A:1', filter: { name: 'x,y', ids: [3, 4] }, Mode: true },
    'Mode=true&filter={name=x,y, ids=[3, 4]}&orderNo=A:1&pageSize=20',
  ],
  ['leaves a text on the top level as it is', { a: 'x:"y",\n\\' }, 'a=x:"y",\n\\'],
  [
    'keeps marks, line feeds and backslashes inside nested texts',
    { a: [{ t: 'say "hi", at 5:00\nc:\\d' }] },
    'a=[{t=say "hi", at 5:00\nc:\\d}]',
  ],
  ['drops members without a value', { b: undefined, a: null, c: 1.5 }, 'a=null&c=1.5'],
  ['signs Chinese as UTF-8', { name: '张三', list: ['李，四'] }, 'list=[李，四]&name=张三'],
  ['signs an empty record as nothing', {}, ''],
])('%s', (_what, params, canonicalText) => {
  expect(signForParams(params, 'post')).toBe(signatureOf(canonicalText));
});

test.each([
  ['get', undefined, ''],
  ['get', { paramGet: true }, 'id=7'],
  ['delete', {}, ''],
  ['delete', { paramGet: true }, 'id=7'],
  ['put', undefined, 'id=7'],
  ['upload', undefined, ''],
])('%s with %p signs "%s"', (method, options, canonicalText) => {
  // Where the text is empty, the salt alone is still signed, so the header has a value.
  expect(signForParams({ id: 7 }, method, options)).toBe(signatureOf(canonicalText));
});
