/*
 * Puts content on a mask in the app's single popup layer and builds ready-made choices for it.
 * Opening goes through `openPopup`, so whatever popup is open gives way to the new one. A chosen
 * row reports its value and then removes its popup at once, without the sheet's slide-out. For
 * this it takes a closer before it calls back, since the callback may open the next popup.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { DimPressArea } from '../press/DimPressArea';
import { MaskPressArea } from '../press/MaskPressArea';
import { PopupContainer } from './PopupContainer';
import { openPopup, popupCloser, releasePopup } from './popupLayer';

export { checkAndHiddenPopup, releasePopup } from './popupLayer';

/** Shows `content` over the dimmed screen. A press beside it closes the popup at once. */
export function showPopupWithContent(content: ReactNode): void {
  openPopup(
    <MaskPressArea testID="popup-mask" style={styles.mask} onPress={releasePopup}>
      {content}
    </MaskPressArea>,
  );
}

/** As `showPopupWithContent`, but a press beside the content does nothing. */
export function showNormalPopupWithContent(content: ReactNode): void {
  openPopup(
    <View testID="popup-mask" style={styles.mask}>
      {content}
    </View>,
  );
}

export interface SelectOption<T> {
  label: string;
  value: T;
}

/**
 * The list may be missing, which gives no rows.
 */
interface SelectRowsOptions<T> {
  data?: readonly SelectOption<T>[];
  /** The selected value; a text never equals a number here. */
  value?: T;
  onChange?: (value: T) => void;
}

/** The rows of a single choice, for a `PopupContainer`. */
export function getSelectRows<T>({ data = [], value, onChange }: SelectRowsOptions<T>): ReactNode[] {
  // The key joins label and value, so two options that agree in both would clash; 1 and '1' under
  // the same label count as agreeing.
  return data.map((option, index) => {
    const selected = option.value === value;
    return (
      <DimPressArea
        key={`${option.label} ${String(option.value)}`}
        accessibilityRole="radio"
        aria-checked={selected}
        style={[styles.selectRow, index > 0 && styles.rowBorder]}
        onPress={() => {
          // Taken at the press and not while the rows are built, because they are usually built
          // before their popup is open. Taking it after `onChange` would close a popup that the
          // callback had just opened.
          const close = popupCloser();
          onChange?.(option.value);
          close();
        }}
      >
        <Text style={[styles.label, selected && styles.selectedLabel]}>{option.label}</Text>
        {selected && <Image source={img.greenConfirmImg} style={styles.tick} />}
      </DimPressArea>
    );
  });
}

/**
 * `key` is both the React key and the number handed to the callback.
 */
const photoSources = [
  { name: '拍摄', key: 0 },
  { name: '从手机相册选择', key: 1 },
];

/** Asks where a picture comes from: 0 for the camera, 1 for the album. */
export function showPhotoActionSheet(callback?: (key: number) => void): void {
  // The callback runs only for a chosen source. The cancel row and a press on the mask close the
  // sheet without calling it.
  showPopupWithContent(
    <PopupContainer hideHeadView>
      {photoSources.map(({ name, key }, index) => (
        <DimPressArea
          key={key}
          accessibilityRole="button"
          style={[styles.photoRow, index > 0 && styles.rowBorder]}
          onPress={() => {
            // Same order as in `getSelectRows`: closer first, then the callback, so a popup opened
            // by the callback stays.
            const close = popupCloser();
            callback?.(key);
            close();
          }}
        >
          <Text style={styles.photoLabel}>{name}</Text>
        </DimPressArea>
      ))}
    </PopupContainer>,
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: color.background_modal, overflow: 'hidden' },
  rowBorder: { ...bs.setBorderTopWidth(2), borderTopColor: color.border_common },
  selectRow: { ...bs.setHeight(112), ...bs.setMarginHorizontal(32), ...bs.rowSbC },
  label: { ...bs.setFont(32), fontWeight: '400', color: color.text_normal_black },
  selectedLabel: { fontWeight: '500', color: color.lightGreen01B755 },
  tick: bs.setSquareImageStyle(40),
  photoRow: { ...bs.setHeight(112), ...bs.setPaddingHorizontal(32), ...bs.rowCenterC },
  photoLabel: { ...bs.setFont(32), color: color.text_main_color },
});
