import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { useIsSettled } from '@/common/component/press/useIsSettled';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface ShopCarBottomButtonProps {
  text: string;
  textStyle?: StyleProp<TextStyle>;
  backgroundColor?: ColorValue;
  /** Looks the same, but a tap tells what is missing. */
  disabled: boolean;
  onClick: () => void;
}

/** A button at the bottom of the cart. */
export function ShopCarBottomButton({
  text,
  textStyle,
  backgroundColor = color.background_green_common,
  disabled,
  onClick,
}: ShopCarBottomButtonProps) {
  // While the page slides in, one button passes under a thumb that is meant for the other.
  const isSettled = useIsSettled();
  return (
    <DimPressArea
      accessibilityRole="button"
      clickInterval={2000}
      isMeant={isSettled}
      style={[
        styles.button,
        { backgroundColor },
        backgroundColor === color.background_white_common && styles.outlined,
      ]}
      onPress={() => {
        if (disabled) Toast.show('购物车未添加任何货品，请添加后再操作');
        else onClick();
      }}
    >
      <Text style={[styles.text, textStyle]}>{text}</Text>
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, ...bs.setHeight(88), ...bs.setBorderRadius(8), ...bs.rowCenterC },
  outlined: { ...bs.setBorderWidth(2), borderColor: '#C5C5C5' },
  text: { ...bs.setFont(32), fontWeight: '700', color: color.text_white },
});
