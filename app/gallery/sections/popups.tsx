/*
 * Opens bottom popups from buttons: a unit list that reports its choice, a long list with a
 * confirm button, and the photo action sheet. Only the unit is kept in state.
 */
import { useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import {
  getSelectRows,
  showPhotoActionSheet,
  showPopupWithContent,
} from '@/common/component/popup/showPopupWithContent';
import { Openers } from '../Openers';

export const title = 'Bottom popups';

const units = ['斤', '公斤', '件', '箱', '筐'].map((label, index) => ({ label, value: index }));
/**
 * Labels count from 1 and values from 0, so the preset value 3 is the row labelled 4.
 */
const many = Array.from({ length: 30 }, (_, index) => ({ label: `批次 ${index + 1}`, value: index }));

export function Component() {
  const [unit, setUnit] = useState(1);
  return (
    <Openers
      actions={{
        // The content is built at the press with the unit of that moment, so reopening the popup
        // shows the last choice as selected.
        getSelectRows: () =>
          showPopupWithContent(
            <PopupContainer title="选择单位">
              {getSelectRows({ data: units, value: unit, onChange: setUnit })}
            </PopupContainer>,
          ),
        'Long list with a confirm button': () =>
          showPopupWithContent(
            <PopupContainer
              title="选择批次"
              confirm={() => {
                // Each press of confirm ends in this toast and a result of false, whichever row is
                // selected.
                Toast.show('请选择批次');
                return false;
              }}
            >
              {getSelectRows({ data: many, value: 3 })}
            </PopupContainer>,
          ),
        showPhotoActionSheet: () => showPhotoActionSheet((key) => Toast.show(String(key))),
      }}
    />
  );
}
