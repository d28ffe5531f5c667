/** Names hold signs from the hyphen to the full-width closing parenthesis, by 16-bit units. */
export const hasSpecialSign = (name: string): boolean => /[^\u002d-\uff09]/.test(name);
