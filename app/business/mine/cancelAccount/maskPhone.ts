/** Shows the first three and the last four digits; a text that is no number stays as it is. */
export const maskPhone = (phone: string): string => phone.replace(/^(.{3})\d+(.{4})$/, '$1****$2');
