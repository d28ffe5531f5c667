import { useEffect } from 'react';
import { usePageFocus } from '@/common/component/page/usePageFocus';
import { useAppSelector } from '@/core/store/hooks';
import { checkBlueToothPrinterHeartBreak } from '@/printing/printerConnection';

/** Looks after the saved printer whenever the person comes back to the tabs or changes them. */
export function usePrinterHeartbeat(): void {
  const tab = useAppSelector(({ navigation }) => navigation.tab);
  usePageFocus({ didFocus: checkBlueToothPrinterHeartBreak });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the tab counts, whichever it is
  useEffect(checkBlueToothPrinterHeartBreak, [tab]);
}
