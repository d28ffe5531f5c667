/*
 * Draws a figure with its label: a box for the app's own keyboard, or plain text if it is
 * read-only. The parent owns the value. The field keeps only the text being typed, shows it while
 * it equals the value, and otherwise shows the value without its closing zeros.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useOwnName } from '@/core/navigation/useOwnName';
import { num, type Operand } from '@/core/num';
import { STOCK_KEYBOARD } from './cardFields';

interface FigureFieldProps {
  /** A text leads to the box. */
  label: ReactNode;
  /**
   * Names the box for the keyboard. The label sends the focus to this same name, so it has to
   * differ between boxes that share the keyboard.
   */
  level: string;
  value: Operand;
  /** As soon as it is drawn. */
  hasFocus: boolean;
  isReadOnly: boolean;
  maxLength: number;
  onChange: (text: string) => void;
}

/** A figure of goods that come in, with its name above. */
export function FigureField({
  label,
  level,
  value,
  hasFocus,
  isReadOnly,
  maxLength,
  onChange,
}: FigureFieldProps) {
  // Figures lose the zeros at their end, but "12.0" may become 12.05.
  const [typed, setTyped] = useState<string>();
  // With "12.0" typed and stored, both are equal and "12.0" stays in the box. If the parent sets
  // another value, or a number in place of the text, they differ and the value is shown.
  const isTyped = typed !== undefined && typed === value;
  const keyboard = useOwnName(STOCK_KEYBOARD);
  // An empty or missing value is shown as 0.
  const atRest = num.removeZero(value || 0);
  return (
    <View style={styles.field}>
      {typeof label === 'string' ? (
        <DimPressArea activeOpacity={1} disabled={isReadOnly} onPress={() => sendFocus(keyboard, level)}>
          <Text numberOfLines={1} style={[styles.label, isReadOnly && styles.pale]}>
            {label}
          </Text>
        </DimPressArea>
      ) : (
        label
      )}
      {isReadOnly ? (
        <View style={styles.readOnly}>
          <Text numberOfLines={1} style={styles.readOnlyText}>
            {atRest}
          </Text>
        </View>
      ) : (
        <KeyboardInputText
          keyboradTag={STOCK_KEYBOARD}
          touchLevel={level}
          maxLength={maxLength}
          defaultFocus={hasFocus}
          defaultValue={isTyped ? typed : atRest}
          onValueChange={(text) => {
            // Both are set in one event, so the next drawing finds them equal, provided the parent
            // stores the text unchanged.
            setTyped(text);
            onChange(text);
          }}
          onBlur={() => setTyped(undefined)}
          height={BOX_HEIGHT}
          customStyle={styles.box}
          contentStyle={styles.content}
          textFont={36}
          textColor={num.lessOrEqualZero(value) ? color.text_placeholder : color.text_main_color}
        />
      )}
    </View>
  );
}

/**
 * Used for the box and for the read-only text, so a line is equally high either way.
 */
const BOX_HEIGHT = 76;
/**
 * With the box this makes a field of 116, which cardHeight counts on.
 */
const LABEL_HEIGHT = 40;
/** In design units. */
export const FIELD_HEIGHT = LABEL_HEIGHT + BOX_HEIGHT;

/**
 * Also worn by the price menu's label in GoodsCard, so that the boxes of a line begin at the same
 * height whichever label they have.
 */
export const labelText = { ...bs.setFont(26), lineHeight: bs.setHeight(LABEL_HEIGHT).height } as const;

const styles = StyleSheet.create({
  field: { flex: 1, ...bs.setHeight(FIELD_HEIGHT) },
  box: { width: '100%' },
  content: { alignItems: 'center' },
  readOnly: { ...bs.setHeight(BOX_HEIGHT), justifyContent: 'center' },
  readOnlyText: { ...bs.setFont(36), color: color.lightGray999999, fontVariant: ['tabular-nums'] },
  label: { ...labelText, color: color.text_subtitle },
  pale: { color: color.lightGray999999 },
});
