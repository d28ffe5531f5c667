export const SMS_CODE_LENGTH = 4;

/** The digits of what was typed or pasted: messages may have blanks around their code. */
export const readSmsCode = (text: string): string =>
  text.normalize('NFKC').replace(/\D/g, '').slice(0, SMS_CODE_LENGTH);
