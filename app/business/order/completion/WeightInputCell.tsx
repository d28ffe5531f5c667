/*
 * Shows one weight in a framed field, with its name in the upper left corner and its unit at the
 * right. The new text passes through `useAmountTyping` before it reaches `onChange`, and the
 * parent hands the resulting weight back as `value`.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import { useAmountTyping } from '@/common/component/business/lineTable/useAmountTyping';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Operand } from '@/core/num';

interface WeightInputCellProps {
  title: string;
  value?: Operand;
  /** Gets each new text that is a number within the limit. */
  onChange: (text: string) => void;
  /** The unit. */
  afterText?: string;
  maxValue: number;
  /**
   * Tells this cell from the others on the same keyboard; the popup lists the same levels for the
   * keyboard to move along.
   */
  touchLevel: string;
  keyboradTag: string;
  style?: StyleProp<ViewStyle>;
}

/** A weight with its name, typed with the number keyboard. */
export function WeightInputCell({
  title,
  value,
  onChange,
  afterText,
  maxValue,
  touchLevel,
  keyboradTag,
  style,
}: WeightInputCellProps) {
  // `useAmountTyping` is a hook although it stands among the props, so no condition or early
  // return may come before it. A missing or empty value is shown as 0.
  return (
    <View style={style}>
      <KeyboardInputText
        defaultValue={value || 0}
        onValueChange={useAmountTyping(onChange, maxValue)}
        height={120}
        maxLength={8}
        touchLevel={touchLevel}
        keyboradTag={keyboradTag}
        customStyle={styles.field}
        textViewStyle={styles.value}
        borderStyle={styles.border}
        focusBorderStyle={styles.focusBorder}
        rightDesc={afterText}
        rightStyle={styles.unit}
      />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

/**
 * Shared by both borders, so focus changes the colour alone and the content doesn't shift.
 */
const frame = { ...bs.setBorderWidth(2), ...bs.setBorderRadius(8) };

/**
 * The name lies over the field and lets touches through, so a press on it still reaches the field.
 */
const styles = StyleSheet.create({
  field: { width: '100%' },
  border: { ...frame, borderColor: color.text_gray },
  focusBorder: { ...frame, borderColor: color.text_green },
  value: { alignSelf: 'flex-end', ...bs.setMarginBottom(8) },
  unit: { ...bs.setFont(26), color: color.text_subtitle, ...bs.setMarginBottom(18) },
  title: {
    position: 'absolute',
    ...bs.setTop(12),
    ...bs.setLeft(16),
    ...bs.setFont(24),
    color: color.text_subtitle,
    pointerEvents: 'none',
  },
});
