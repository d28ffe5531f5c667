const PHONE_LENGTH = 11;

/**
 * The phone number that a field holds after an entry. Address books and other apps give it as "+86 138-0000-0001", or with
 * signs around it that nobody sees. `before` is what the field held: whoever types a digit into the middle of a whole
 * number takes another one out next, so none is lost for it.
 */
export function readPhone(text: string, before = ''): string {
  const isTyped = /^\d*$/.test(text) && text.length <= before.length + 1;
  if (isTyped && before.length >= PHONE_LENGTH) return text.startsWith(before) ? before : text;
  return text
    .normalize('NFKC')
    .replace(/\D/g, '')
    .replace(/^86(?=1)/, '')
    .slice(0, PHONE_LENGTH);
}
