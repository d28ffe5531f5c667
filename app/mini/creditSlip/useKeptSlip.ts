import { useLayoutEffect, useState } from 'react';
import { addTile, uploadedPictures } from '@/common/component/form/pictures/PictureItem';
import { useAppStore } from '@/core/store/hooks';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import { notes } from '@/platform/notes';
import type { WhiteOrderData } from './state';

const storageKey = () => getLocalStorageKey('interruptedSlip');

/**
 * The login may expire while somebody writes a slip, and the store goes with it: he finds the slip again with the next
 * one. False until it is back in the store.
 */
export function useKeptSlip(isChange: boolean): boolean {
  const { dispatch, getState } = useAppStore();
  const [isReady, setIsReady] = useState(isChange);
  useDeviceEvent('resetVrnStore', () => {
    if (!isChange) notes.setRecord(storageKey(), getState().miniWhiteOrder.normalData);
  });
  useLayoutEffect(() => {
    if (isChange) return;
    const kept = notes.getRecord<WhiteOrderData>(storageKey());
    notes.remove(storageKey());
    if (kept) {
      const data = { ...kept, imgs: [...uploadedPictures(kept.imgs), addTile] };
      dispatch({ type: MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE, data });
    }
    setIsReady(true);
  }, [dispatch, isChange]);
  return isReady;
}
