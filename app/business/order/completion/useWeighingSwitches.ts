/*
 * Keeps the two weighing switches in state and in the notes, and joins them with the stall's
 * settings into the modes that typing follows. A stored '1' means on; anything else, or no note,
 * means off.
 */
import { useMemo, useState } from 'react';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import type { TypingModes } from './changeFigure';
import type { CompletionSettings } from './readCompletionSettings';

type SwitchKey = 'openTruckWeight' | 'nonFixedProductSupportPackWeight';

const read = (key: SwitchKey): boolean => notes.getText(getLocalStorageKey(key)) === '1';

/** The switches 地磅 and 均重, which everybody has to himself in each stall. Goods entry has its own. */
export function useWeighingSwitches() {
  // The notes are read at the first drawing only; after that the state leads.
  const [openTruckWeight, setOpenTruckWeight] = useState(() => read('openTruckWeight'));
  const [openNonFixedProductSupportPackWeight, setOpenNonFixedProductSupportPackWeight] = useState(() =>
    read('nonFixedProductSupportPackWeight'),
  );
  const turn = (key: SwitchKey, isOn: boolean) => {
    if (key === 'openTruckWeight') setOpenTruckWeight(isOn);
    else setOpenNonFixedProductSupportPackWeight(isOn);
    // Written at each turn, so the choice is there when the screen opens again.
    notes.setText(getLocalStorageKey(key), isOn ? '1' : '0');
  };
  return { openTruckWeight, openNonFixedProductSupportPackWeight, turn };
}

export type WeighingSwitches = ReturnType<typeof useWeighingSwitches>;

/** A switch counts while the stall offers it. */
export function useWeighingModes(settings: CompletionSettings, switches: WeighingSwitches): TypingModes {
  const isTruckOn = switches.openTruckWeight && settings.enableTruckWeight;
  // Leaves out the stall's setting on purpose: changeFigure uses it to keep an entered average
  // when a weight is typed.
  const keepsAverage = switches.openNonFixedProductSupportPackWeight;
  const isAverageOn = keepsAverage && settings.nonFixedProductSupportPackWeight;
  // The object stays the same until one of the three values changes.
  return useMemo(() => ({ isTruckOn, isAverageOn, keepsAverage }), [isTruckOn, isAverageOn, keepsAverage]);
}
