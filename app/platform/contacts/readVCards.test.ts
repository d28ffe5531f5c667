/*
 * Checks that address book files of three versions give the same person, and that missing, folded
 * and escaped values are read properly.
 */
import { readVCards } from './readVCards';

/**
 * The empty last text ends the card with a line break, so that cards can be joined into one file.
 */
const card = (...lines: string[]) => ['BEGIN:VCARD', ...lines, 'END:VCARD', ''].join('\r\n');

const wang = {
  displayName: '王建军',
  familyName: '王',
  givenName: '建军',
  phoneNumbers: [{ number: '139-0000-1111' }],
};

test.each([
  ['3.0', card('VERSION:3.0', 'N:王;建军;;;', 'FN:王建军', 'item1.TEL;type=CELL:139-0000-1111')],
  ['4.0', card('VERSION:4.0', 'FN:王建军', 'N:王;建军;;;', 'TEL;VALUE=uri;TYPE=cell:tel:139-0000-1111')],
  [
    '2.1, coded and broken into lines',
    card(
      'VERSION:2.1',
      'N;CHARSET=UTF-8;ENCODING=QUOTED-PRINTABLE:=E7=8E=8B;=E5=BB=BA=',
      '=E5=86=9B;;;',
      'FN;CHARSET=UTF-8;ENCODING=QUOTED-PRINTABLE:=E7=8E=8B=E5=BB=BA=E5=86=9B',
      'TEL;CELL:139-0000-1111',
      'PHOTO;ENCODING=BASE64;JPEG:/9j/4AAQ==',
    ),
  ],
])('a person of a file of version %s is read', (_, file) => expect(readVCards(file)).toEqual([wang]));

test('a file holds many people, who may lack anything; signs with a meaning come as they were typed', () => {
  // The photo goes on in the line that begins with a space. Joined, it ends with "=" too, but it
  // isn't quoted-printable, so the TEL line after it stays a property of its own.
  const file = card('PHOTO;ENCODING=b:AAA=', ' BBB==', 'TEL:1') + card('N:Li\\;Na;', 'FN:Li\\, Na') + card();
  expect(readVCards(file)).toEqual([
    { phoneNumbers: [{ number: '1' }] },
    { displayName: 'Li, Na', familyName: 'Li;Na', givenName: '', phoneNumbers: [] },
    { phoneNumbers: [] },
  ]);
  expect(readVCards('nothing of this kind')).toEqual([]);
});
