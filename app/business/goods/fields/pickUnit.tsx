import { Keyboard } from 'react-native';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import type { UnitOption } from '../units/UnitSelectPopup';
import { UnitSelectPopup, type UnitSelectPopupProps } from '../units/UnitSelectPopup';

/** Asks for a unit; the keyboard makes room for the sheet. */
export function pickUnit<Option extends UnitOption>(props: UnitSelectPopupProps<Option>): void {
  Keyboard.dismiss();
  showPopupWithContent(<UnitSelectPopup {...props} />);
}
