/*
 * Draws one figure of an order line, with an optional unit, and connects it to the number
 * keyboard. Typed text passes through a filter that hands only acceptable amounts to the owner,
 * whose value then comes back as the shown one. Pressing the unit focuses the field through the
 * keyboard's channel. The cell itself keeps only whether it is focused, which decides its frame.
 */
import { useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';
import { useOwnName } from '@/core/navigation/useOwnName';
import { useAmountTyping } from './useAmountTyping';

export interface AudioOrderInputCellProps {
  value?: string | number;
  /** Gets each new text that is a number within the limit. */
  onChange?: (text: string) => void;
  /** The unit. */
  afterText?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Reaches only the unit's text, where it comes after textColor and can override it; the figure
   * doesn't get it.
   */
  textInputStyle?: StyleProp<TextStyle>;
  /** While the cell isn't focused. */
  borderStyle?: StyleProp<ViewStyle>;
  /** The line's goods must be picked first. */
  disabled?: boolean;
  /**
   * Given to showToast when a disabled cell or its unit is pressed.
   */
  disabledMsg?: string;
  /** The cell can be edited. */
  clickFlag?: boolean;
  showToast?: (text: string) => void;
  /**
   * Inclusive: with 9999.99 that very figure is still taken. Without it only the field's length of
   * 10 limits the input.
   */
  maxValue?: number;
  onFocus?: () => void;
  onBlur?: () => void;
  /**
   * The field's name on its keyboard. The field and the press on the unit must use the same one,
   * or the unit would focus something else.
   */
  touchLevel?: string | number;
  keyboradTag?: string;
  /** In design units. */
  textFont?: number;
  textAlign?: 'left' | 'right';
  textBold?: number | string;
  textColor?: ColorValue;
  /** The cell grows with its text. */
  textWrap?: boolean;
}

/** A figure of an order line, typed with the number keyboard. */
export function AudioOrderInputCell({
  value,
  onChange,
  afterText,
  style,
  textInputStyle,
  borderStyle,
  disabled = false,
  disabledMsg = '请先点击标红货品，重新选择',
  clickFlag,
  showToast,
  maxValue = Number.POSITIVE_INFINITY,
  onFocus,
  onBlur,
  touchLevel = '',
  keyboradTag = AUDIO_ORDER_KEYBOARD_TYPE,
  textFont = 28,
  textAlign = 'right',
  textBold = 400,
  textColor = disabled ? color.text_gray : color.text_main_color,
  textWrap = false,
}: AudioOrderInputCellProps) {
  // Focus swaps borderStyle for the green frame instead of adding to it; style comes last and
  // overrides either.
  const [isFocused, setIsFocused] = useState(false);
  // Used for sending the focus, while the field below is given the plain tag.
  const keyboard = useOwnName(keyboradTag);
  const type = useAmountTyping(onChange, maxValue);

  // Also runs when the field is blocked merely because clickFlag is missing; the check keeps that
  // case silent.
  const tellDisabled = () => {
    if (disabled) showToast?.(disabledMsg);
  };
  // The unit lies beside the field and not in it, so its press has to do both jobs of the field:
  // explain or focus.
  const pressUnit = () => {
    if (disabled) tellDisabled();
    else sendFocus(keyboard, touchLevel);
  };

  // A value of 0 is kept, while undefined or an empty text is shown as 0. Clearing the field
  // therefore hands '' to the owner and, once that comes back, shows 0. Other texts, such as '--',
  // are shown as they are.
  return (
    <View style={[textWrap ? styles.growing : styles.cell, isFocused ? styles.focused : borderStyle, style]}>
      <KeyboardInputText
        defaultValue={value || value === 0 ? value : '0'}
        onValueChange={type}
        height={72}
        customStyle={styles.field}
        contentStyle={styles.content}
        textFont={textFont}
        textBold={textBold}
        textColor={textColor}
        textAlign={textAlign}
        maxLength={10}
        touchLevel={touchLevel}
        keyboradTag={keyboradTag}
        defaultFocus={false}
        disable={disabled || !clickFlag}
        disableFunc={tellDisabled}
        onFocus={() => {
          // The frame changes first, then the owner is told; the blur below keeps the same order.
          setIsFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setIsFocused(false);
          onBlur?.();
        }}
        tintColor="transparent"
        selectedTintColor="transparent"
        borderStyle={styles.noBorder}
        focusBorderStyle={styles.noBorder}
      />
      {afterText && clickFlag ? (
        <DimPressArea activeOpacity={1} style={styles.unitArea} onPress={pressUnit}>
          <Text numberOfLines={1} style={[styles.unit, { color: textColor }, textInputStyle]}>
            {afterText}
          </Text>
        </DimPressArea>
      ) : null}
    </View>
  );
}

/**
 * Shared by the fixed and the growing cell, which differ only in height against minimum height.
 * The const assertion keeps 'row' and the like as literal types, which the style types demand.
 */
const cell = {
  flexDirection: 'row',
  alignItems: 'center',
  ...bs.setBorderRadius(8),
  overflow: 'hidden',
} as const;

const styles = StyleSheet.create({
  cell: { ...cell, ...bs.setHeight(72) },
  growing: { ...cell, ...bs.setMinHeight(72) },
  focused: { ...bs.setBorderWidth(2), borderColor: color.text_green, backgroundColor: '#DFF7E6' },
  field: { flex: 1 },
  content: { alignItems: 'center', ...bs.setPaddingHorizontal(4) },
  noBorder: { borderWidth: 0 },
  unitArea: { height: '100%', justifyContent: 'center', ...bs.setPaddingRight(8) },
  unit: { ...bs.setFont(24), lineHeight: bs.setHeight(36).height },
});
