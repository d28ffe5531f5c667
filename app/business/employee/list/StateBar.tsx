/*
 * Shows the state by which the employees are narrowed, and lets the user change or clear it. The
 * choice belongs to the caller: it comes in as `shown`, and each change goes out through onChange.
 * The popup offers the two single states, while the way back to everybody is the clear button.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Shown } from './selectEmployees';

interface StateBarProps {
  shown: Shown;
  onChange: (shown: Shown) => void;
}

/**
 * Shown.all has no entry, so the label falls back to the general one for it.
 */
const options: { label: string; value: Shown }[] = [
  { label: '已启用', value: Shown.enabled },
  { label: '已停用', value: Shown.disabled },
];

/** Shows all employees, or only those who may log in, or who may not. */
export function StateBar({ shown, onChange }: StateBarProps) {
  const choose = () =>
    showPopupWithContent(
      <PopupContainer title="人员状态">
        {getSelectRows<Shown>({ data: options, value: shown, onChange })}
      </PopupContainer>,
    );
  // The arrow and the clear button take turns: the arrow while all are shown, the button
  // otherwise. The button stands beside the pressable label and not inside it, so that clearing
  // doesn't also open the popup.
  return (
    <View style={styles.bar}>
      <DimPressArea accessibilityRole="button" style={styles.choice} onPress={choose}>
        <Text style={styles.label}>{options.find(({ value }) => value === shown)?.label ?? '人员状态'}</Text>
        {shown === Shown.all && <Image source={img.iconDown} resizeMode="contain" style={styles.icon} />}
      </DimPressArea>
      {shown !== Shown.all && (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="清除人员状态"
          style={styles.clear}
          onPress={() => onChange(Shown.all)}
        >
          <Image source={img.inputClear} resizeMode="contain" style={styles.icon} />
        </DimPressArea>
      )}
    </View>
  );
}

/**
 * The label takes all the width that the clear button leaves, which is the whole bar when there is
 * no button.
 */
const styles = StyleSheet.create({
  bar: { ...bs.setHeight(88), flexDirection: 'row', backgroundColor: color.background_white_common },
  choice: { flex: 1, ...bs.setPaddingHorizontal(32), ...bs.rowSbC },
  clear: { ...bs.setWidth(96), ...bs.rowCenterC },
  label: { ...bs.setFont(30), color: color.text_main_color },
  icon: bs.setSquareImageStyle(32),
});
