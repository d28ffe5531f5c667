import { configManager } from '@/login/config/configManager';
import { getPrinter, toPrinterEntry, updatePrinter } from '@/login/config/savedPrinter';

/** Whoever has chosen no printer yet prints on the first one that the stall has selected. */
export function setCloudPrinterDefault(): void {
  const chosen = configManager.getPrinterList().find(({ selected }) => selected);
  if (chosen && !getPrinter()) updatePrinter(toPrinterEntry(chosen));
}
