import type { PrintableDocument } from './types';

/** The document's address for the paper in the printer. */
export const fillInPaperSize = ({ filePath, pageTypeKey }: PrintableDocument): string =>
  filePath.replace('{model}', pageTypeKey === '4x6' ? 'A6' : pageTypeKey);
