import { useEffect, useState } from 'react';
import { isHighestOfKind } from '@/core/navigation/pageEntries';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useSteady } from '@/core/useSteady';
import { cleanBatchData } from '../stockIn/changeShipperName';
import { ADD_BATCH, type AddBatchState, initialAddBatchState } from '../stockIn/state';

/**
 * Whom other pages have made the supplier of the batch on this form; nobody yet has the id -1. Another truck may be entered
 * on a page below: it keeps its supplier, and has him again whatever way this form is left.
 */
export function useChosenShipper({ navigation, route }: PageProps): AddBatchState {
  const dispatch = useAppDispatch();
  const present = useAppSelector(({ addBatch }) => addBatch);
  const [below] = useState(present);
  const [own, keep] = useState(initialAddBatchState);
  // He stays on the page that slides out.
  const [hasLeft, setLeft] = useState(false);
  if (present !== own && present !== below && !hasLeft && isHighestOfKind(route)) keep(present);

  const leave = useSteady(() => {
    setLeft(true);
    dispatch(cleanBatchData());
    if (below.supplier_id !== initialAddBatchState.supplier_id) dispatch({ type: ADD_BATCH, data: below });
  });
  useEffect(() => navigation.addListener('beforeRemove', leave), [navigation, leave]);
  return own;
}
