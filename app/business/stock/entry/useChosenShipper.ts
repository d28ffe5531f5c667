import { useEffect, useState } from 'react';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useSteady } from '@/core/useSteady';
import { cleanBatchData } from '../stockIn/changeShipperName';
import type { AddBatchState } from '../stockIn/state';

/**
 * Whom other pages have made the supplier of the batch on this form; nobody yet has the id -1. Whatever way the form is
 * left, the next one begins without him, while he stays on the page that slides out.
 */
export function useChosenShipper(navigation: PageNavigation): AddBatchState {
  const dispatch = useAppDispatch();
  const present = useAppSelector(({ addBatch }) => addBatch);
  const [last, keep] = useState<AddBatchState>();
  const leave = useSteady(() => {
    keep(present);
    dispatch(cleanBatchData());
  });
  useEffect(() => navigation.addListener('beforeRemove', leave), [navigation, leave]);
  return last ?? present;
}
