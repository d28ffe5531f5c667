/** Cuts a text after so many characters and marks the place. Some names have characters that JavaScript counts as two. */
export function shorten(text: string, length: number, mark = '…'): string {
  const characters = [...text];
  return characters.length > length ? `${characters.slice(0, length).join('')}${mark}` : text;
}
