import type { PaperRow } from '@/platform/printers/paper/Paper';
import { PaperReceiptPrinter } from '@/platform/printers/paper/PaperReceiptPrinter';

type Piece = readonly PaperRow[];

/** Stands for all printers that stalls reach through the server. The page around the phone shows its paper. */
export class NetPrinter {
  /** All that was printed, the latest last. */
  readonly pieces: Piece[] = [];
  /** The page around the phone switches it on and off, like the printer that stands there. */
  isOn = true;
  private readonly watchers = new Set<(piece: Piece) => void>();

  readonly printer = new PaperReceiptPrinter((piece) => {
    this.pieces.push(piece);
    for (const watch of this.watchers) watch(piece);
  });

  /** Each piece as it comes out, for as long as the page is open. */
  stream(): Response {
    let watch: (piece: Piece) => void;
    const events = new ReadableStream<Uint8Array>({
      start: (controller) => {
        const encoder = new TextEncoder();
        watch = (piece) => controller.enqueue(encoder.encode(`data: ${JSON.stringify(piece)}\n\n`));
        this.watchers.add(watch);
        // A first word opens the stream for the browser.
        controller.enqueue(encoder.encode(':\n\n'));
      },
      cancel: () => {
        this.watchers.delete(watch);
      },
    });
    return new Response(events, {
      headers: { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' },
    });
  }
}
