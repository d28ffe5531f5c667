/*
 * Shows the supplier list in a popup and keeps the current selection in a closure variable: the
 * list reports every change through `onSelect`, and confirming checks the latest one before `save`
 * gets it.
 */
import { Keyboard } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import type { SupplierRef } from '../models';
import { SupplierList } from './SupplierList';
import type { FeeSharing } from './sharing';

/** Asks which suppliers share a fee; `save` gets at least one. */
export function showSupplierChoice(
  suppliers: readonly SupplierRef[],
  chosen: FeeSharing,
  save: (selection: FeeSharing) => void,
): void {
  // Starts as `chosen`, so confirming without touching the list saves what was there before.
  let selection = chosen;
  const confirm = () => {
    // In a `BatchFeeEntry` no suppliers stand for all of them, so an empty choice mustn't reach
    // `save`.
    if (selection.supplierPersonIdList.length === 0) {
      Toast.show('至少选择一条');
      return false;
    }
    save(selection);
    return true;
  };
  Keyboard.dismiss();
  showPopupWithContent(
    <PopupContainer title="选择货主" confirmTitle="保存" confirm={confirm} autoScroll={false}>
      <SupplierList
        {...chosen}
        supplierListData={suppliers}
        onSelect={(next) => {
          selection = next;
        }}
      />
    </PopupContainer>,
  );
}
