/*
 * Shows a hint on sorting by long press and keeps a note once it has been closed, so that it stays
 * away on later visits.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { TipArea } from '@/common/component/listView/TipArea';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';

/**
 * Worked out at each read and write, not once when the module loads.
 */
const keyOfTip = () => getLocalStorageKey('showSortTip');

/** Says how rows are sorted, until the person has closed it once. */
export function SortingTip() {
  // The note is read only on mounting. Whatever text is stored hides the tip, not just 'true'.
  const [isShown, setIsShown] = useState(() => !notes.getText(keyOfTip()));
  if (!isShown) return null;
  const close = () => {
    setIsShown(false);
    notes.setText(keyOfTip(), 'true');
  };
  return (
    <TipArea>
      <Text style={styles.text}>长按货品可以上下拖动排序</Text>
      <DimPressArea accessibilityRole="button" accessibilityLabel="关闭" style={styles.close} onPress={close}>
        <Image source={img.closeYellowImg} resizeMode="contain" style={styles.icon} />
      </DimPressArea>
    </TipArea>
  );
}

/**
 * The padding widens the area that takes the press, and the negative margin of the same size lets
 * it reach past the content's right edge.
 */
const styles = StyleSheet.create({
  text: { flex: 1, ...bs.setFont(28), color: color.tipTextOrangeColor },
  close: { ...bs.rowCenterC, height: '100%', ...bs.setPaddingHorizontal(32), ...bs.setMarginRight(-32) },
  icon: bs.setSquareImageStyle(28),
});
