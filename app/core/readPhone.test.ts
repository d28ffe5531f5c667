/*
 * Checks what a phone field holds after typing or pasting.
 */
import { readPhone } from './readPhone';

// Twelve digits that begin with the whole older number fall back to it; with the extra digit in
// the middle they don't, so all twelve stay until one is taken out.
test.each([
  ['as it is', '13812345678', '', '13812345678'],
  ['with blanks', '138 1234 5678', '', '13812345678'],
  ['over an older number', '138 1234 5678', '15900000000', '13812345678'],
  ['from an address book', '+86 138-1234-5678', '', '13812345678'],
  ['with the signs that iPhones put around it', '\u202d138 1234 5678\u202c', '', '13812345678'],
  ['in wide digits', '１３８１２３４５６７８', '', '13812345678'],
  ['half typed', '1381', '138', '1381'],
  ['with one digit more at its end', '138123456789', '13812345678', '13812345678'],
  ['with one digit more in its middle', '138912345678', '13812345678', '138912345678'],
  ['and without the one that was too much', '13891234567', '138912345678', '13891234567'],
])('a phone number %s', (_, text, before, phone) => {
  expect(readPhone(text, before)).toBe(phone);
});
