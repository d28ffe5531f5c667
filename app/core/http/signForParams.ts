import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { settings } from '../settings';
import { toBase64 } from './base64';

const { signatureSalt: salt } = settings;

/** Stand in for the marks that a text may hold while JSON's own marks are rewritten. */
const placeholders = [
  [':', `${salt}MAOHAO`],
  [',', `${salt}DOUHAO`],
  ['"', `${salt}YINHAO`],
] as const;

const swap = (text: string, from: string, to: string) => text.split(from).join(to);

const hideMarks = (text: string) =>
  placeholders.reduce((result, [mark, placeholder]) => swap(result, mark, placeholder), text);

/** {name=value, name=[item, item]}: the form in which the server prints nested values. */
const nestedForm = (value: unknown): string => {
  let text = JSON.stringify(value, (_name, member) =>
    typeof member === 'string' ? hideMarks(member) : member,
  );
  // The server does these one after the other over the whole text, so their order is part of the signature.
  text = swap(text, '"', '');
  text = swap(text, ':', '=');
  text = swap(text, ',', ', ');
  text = swap(text, '\\n', '\n');
  text = swap(text, '\\\\', '\\');
  return placeholders.reduce((result, [mark, placeholder]) => swap(result, placeholder, mark), text);
};

const canonicalText = (params: object): string => {
  // The copy holds exactly what the body will hold: members without a value are gone.
  const sent: Record<string, unknown> = JSON.parse(JSON.stringify(params));
  return Object.keys(sent)
    .sort()
    .map((name) => {
      const value = sent[name];
      return `${name}=${typeof value === 'string' ? value : nestedForm(value)}`;
    })
    .join('&');
};

/**
 * The value of the header "xsign", by which the server knows that the parameters come from the app unchanged.
 * Parameters that travel as path segments or as an upload are not part of it.
 */
export const signForParams = (params: object, method: string, options?: { paramGet?: unknown }): string => {
  const signed = method === 'post' || method === 'put' || options?.paramGet;
  const text = (signed ? canonicalText(params) : '') + salt;
  return bytesToHex(md5(utf8ToBytes(toBase64(utf8ToBytes(text)))));
};
