import { nativeModule } from '../nativeModule';
import { fillInPaperSize } from './paperSize';
import type { PrintableDocument, PrintDocument } from './types';

interface DesktopPrinting {
  /** Fills in the size of the paper by itself. */
  printA4(printed: PrintableDocument): unknown;
}

const native = nativeModule<DesktopPrinting>('PrintModule');

/** iOS rejects when the person closes the system's print page, which is no failure. */
const wasCancelled = (error: unknown): boolean =>
  error instanceof Error && 'code' in error && error.code === 'ERR_PRINT_INCOMPLETE';

export const printDocument: PrintDocument = async (printed) => {
  if (native?.printA4) {
    await native.printA4(printed);
    return;
  }
  const [{ File, Paths }, { printAsync }] = await Promise.all([
    import('expo-file-system'),
    import('expo-print'),
  ]);
  // The name of a print job and its error messages tell the document's address, and this one holds the login. The file is
  // left to the cache: Android reads it only when the person has chosen a printer.
  const file = new File(Paths.cache, `print-${Date.now()}.pdf`);
  await File.downloadFileAsync(fillInPaperSize(printed), file);
  try {
    await printAsync({ uri: file.uri });
  } catch (error) {
    if (!wasCancelled(error)) throw error;
  }
};
