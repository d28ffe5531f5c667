/*
 * Turns the text of a vCard file into contacts. Each card is cut out, its broken lines are joined,
 * and every property is split into name, options and value, of which only FN, N and TEL are kept.
 */
import type { PhoneContact } from './types';

const codedHead = /quoted-printable[^:]*:/i;

/** One property in each text, however many lines it takes. */
function unfold(card: string): string[] {
  const properties: string[] = [];
  for (const line of card.replace(/\r?\n[ \t]/g, '').split(/\r?\n/)) {
    const last = properties.at(-1);
    // Older files break their coded values behind a "=".
    if (last?.endsWith('=') && codedHead.test(last))
      properties[properties.length - 1] = last.slice(0, -1) + line;
    else properties.push(line);
  }
  return properties;
}

function decode(value: string, charset = 'utf-8'): string {
  // Each code becomes one sign that stands for one byte; only all bytes together can be decoded,
  // as =E7=8E=8B is the single sign 王.
  const bytes = value.replace(/=([0-9a-f]{2})/gi, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );
  return new TextDecoder(charset).decode(Uint8Array.from(bytes, (sign) => sign.charCodeAt(0)));
}

const plain = (text = ''): string => text.replace(/\\([\\,;])/g, '$1').trim();

function readCard(card: string): PhoneContact {
  const contact: PhoneContact & Required<Pick<PhoneContact, 'phoneNumbers'>> = { phoneNumbers: [] };
  for (const property of unfold(card)) {
    // "item1.TEL;type=CELL:139" gives TEL, ";type=CELL" and "139". A line that doesn't match has
    // no name and is passed over.
    const [, name, options = '', written = ''] =
      /^(?:[\w-]+\.)?([a-z]+)((?:;[^:]*)?):(.*)$/i.exec(property) ?? [];
    const text = codedHead.test(`${options}:`)
      ? decode(written, /charset=([\w-]+)/i.exec(options)?.[1])
      : written;
    switch (name?.toUpperCase()) {
      case 'FN':
        contact.displayName = plain(text);
        break;
      case 'N': {
        // Splits only at semicolons without a backslash: "Li\;Na;" gives "Li\;Na" and an empty
        // given name, and `plain` then drops the backslash.
        const [family, given] = text.split(/(?<!\\);/);
        contact.familyName = plain(family);
        contact.givenName = plain(given);
        break;
      }
      case 'TEL':
        contact.phoneNumbers?.push({ number: text.replace(/^tel:/i, '') });
        break;
    }
  }
  return contact;
}

/** The people in a file that an address book has exported, whatever its version. */
export const readVCards = (file: string): PhoneContact[] =>
  Array.from(file.matchAll(/^BEGIN:VCARD\s*$([\s\S]*?)^END:VCARD/gim), ([, card = '']) => readCard(card));
