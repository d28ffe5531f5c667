import type { PrintableDocument } from '../types';
import { drawDocument } from './drawDocument';
import { drawReceipt } from './drawReceipt';
import type { PaperRow } from './Paper';
import type { Piece } from './Piece';
import { showPiece } from './showPiece';

let latest: Promise<void> = Promise.resolve();

/** Pieces come out in the order in which they were printed, however long one takes to be drawn. */
function showNext(draw: () => Promise<Piece>): void {
  latest = latest
    .then(async () => showPiece(await draw()))
    .catch((error) => console.error('Printed paper was not shown', error));
}

export const showReceipt = (rows: readonly PaperRow[]): void =>
  showNext(async () => {
    const hasCode = rows.some((row) => 'code' in row);
    return drawReceipt(rows, hasCode ? (await import('./drawCode')).drawCode : () => undefined);
  });

export const showDocument = (printed: PrintableDocument): void => showNext(async () => drawDocument(printed));
