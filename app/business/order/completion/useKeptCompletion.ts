import { useEffect } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import type { LiveValue } from './LiveValue';
import type { CompletionDetail } from './readDetail';

type Lines = Pick<CompletionDetail, 'packStatus' | 'itemList'>;

interface KeptCompletion {
  orderNo: string;
  /** The lines as they were written down, and what has been made of them. */
  loaded: CompletionDetail['itemList'];
  entered: Lines;
}

const storageKey = () => getLocalStorageKey('interruptedCompletion');

/**
 * The login may end while somebody fills in weights: they are there again when he opens the same memo order, unless its
 * lines have been changed meanwhile. `loaded` is the record as it came.
 */
export function useKeptCompletion(detail: LiveValue<CompletionDetail>, loaded?: CompletionDetail): void {
  useDeviceEvent('resetVrnStore', () => {
    const { packStatus, itemList } = detail.current;
    if (!loaded || itemList === loaded.itemList) return;
    const entered: Lines = { packStatus, itemList };
    notes.setRecord(storageKey(), { orderNo: String(loaded.orderNo), loaded: loaded.itemList, entered });
  });
  useEffect(() => {
    const kept = loaded && notes.getRecord<KeptCompletion>(storageKey());
    if (kept?.orderNo !== String(loaded?.orderNo)) return;
    notes.remove(storageKey());
    if (JSON.stringify(kept.loaded) === JSON.stringify(loaded?.itemList)) {
      detail.change((before) => ({ ...before, ...kept.entered }));
      Toast.show('已恢复上次未提交的内容');
    } else {
      Toast.show('码单已变更，上次未提交的内容未恢复');
    }
  }, [detail, loaded]);
}
