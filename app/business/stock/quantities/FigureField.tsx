import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KeyboardInputText } from '../../../base/common/components/VRNKeyboard2.0/KeyboardInputText';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { num, type Operand } from '../../../core/num';
import { STOCK_KEYBOARD } from './cardFields';

interface FigureFieldProps {
  label: ReactNode;
  level: string;
  value: Operand;
  /** As soon as it is drawn. */
  hasFocus: boolean;
  isReadOnly: boolean;
  onChange: (text: string) => void;
}

/** A figure of goods that come in, with its name above. */
export function FigureField({ label, level, value, hasFocus, isReadOnly, onChange }: FigureFieldProps) {
  // Figures lose the zeros at their end, but "12.0" may become 12.05.
  const [typed, setTyped] = useState<string>();
  const isTyped = typed !== undefined && typed === value;
  return (
    <View style={styles.field}>
      {label}
      {isReadOnly ? (
        <View style={styles.readOnly}>
          <Text numberOfLines={1} style={styles.readOnlyText}>
            {num.removeZero(value ?? 0)}
          </Text>
        </View>
      ) : (
        <KeyboardInputText
          keyboradTag={STOCK_KEYBOARD}
          touchLevel={level}
          maxLength={7}
          defaultFocus={hasFocus}
          defaultValue={isTyped ? typed : num.removeZero(value ?? 0)}
          onValueChange={(text) => {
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

const BOX_HEIGHT = 76;
/** Of the name and the box, in design units. */
export const FIELD_HEIGHT = 40 + BOX_HEIGHT;

const styles = StyleSheet.create({
  field: { flex: 1, ...bs.setHeight(FIELD_HEIGHT) },
  box: { width: '100%' },
  content: { alignItems: 'center' },
  readOnly: { ...bs.setHeight(BOX_HEIGHT), justifyContent: 'center' },
  readOnlyText: { ...bs.setFont(36), color: color.lightGray999999, fontVariant: ['tabular-nums'] },
});
