export interface TextRow {
  text: string;
  /** At the right edge. */
  end?: string;
  look?: 'title' | 'centered' | 'bold' | 'rule';
}

/** A row of a document that is printed without the app. */
export type PlainRow = TextRow | { qrCode: string } | { barCode: string };
