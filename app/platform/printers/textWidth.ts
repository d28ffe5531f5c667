/** Columns of a text in small letters: Chinese characters and full-width signs take two. */
export function columnsOf(text: string): number {
  let columns = 0;
  for (let index = 0; index < text.length; index += 1) columns += text.charCodeAt(index) > 0xff ? 2 : 1;
  return columns;
}

/** Breaks a text into pieces of at most so many columns. */
export function breakText(text: string, columns: number): string[] {
  const pieces: string[] = [];
  let piece = '';
  for (const letter of text) {
    if (piece && columnsOf(piece + letter) > columns) {
      pieces.push(piece);
      piece = '';
    }
    piece += letter;
  }
  return piece ? [...pieces, piece] : pieces;
}
