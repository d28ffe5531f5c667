/*
 * Draws a minus key, the count and a plus key, and reports the next count through `onChange`. It
 * holds no state: the number changes only when the parent passes a new `count`. One helper builds
 * both keys from the number that a press would lead to.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface CountStepperProps {
  /** What is counted, for those who hear the screen. */
  name: string;
  count: number;
  highest: number;
  onChange: (count: number) => void;
}

/** A number of copies between two keys, from 0 to `highest`. */
export function CountStepper({ name, count, highest, onChange }: CountStepperProps) {
  // The minus is the typographic sign, not a hyphen. It becomes part of the accessibility label,
  // so whoever looks the key up by label must use the same character.
  const key = (sign: '−' | '+', next: number) => {
    // With `highest` 2 and a count of 2, plus would lead to 3 and is disabled, while minus leads
    // to 1 and works. At 0, minus would lead to -1 and is disabled.
    const disabled = next < 0 || next > highest;
    return (
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={`${name} ${sign}`}
        accessibilityState={{ disabled }}
        disabled={disabled}
        style={[styles.key, disabled && styles.paleKey]}
        onPress={() => onChange(next)}
      >
        <View style={[styles.stroke, disabled && styles.paleStroke]} />
        {sign === '+' && <View style={[styles.stroke, styles.upright, disabled && styles.paleStroke]} />}
      </DimPressArea>
    );
  };
  return (
    <View style={styles.stepper}>
      <Text style={styles.label}>打印张数</Text>
      {key('−', count - 1)}
      <Text style={styles.count}>{count}</Text>
      {key('+', count + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: bs.rowStartC,
  label: { ...bs.setFont(28), ...bs.setMarginRight(16), color: color.text_auxiliary },
  key: {
    ...bs.setWidth(72),
    ...bs.setHeight(72),
    ...bs.setBorderRadius(12),
    ...bs.columnCenterC,
    backgroundColor: color.lightGreenEDFAF3,
  },
  paleKey: { backgroundColor: color.background_gray },
  stroke: {
    position: 'absolute',
    ...bs.setWidth(28),
    height: 2,
    borderRadius: 1,
    backgroundColor: color.text_green,
  },
  upright: { transform: [{ rotate: '90deg' }] },
  paleStroke: { backgroundColor: color.text_gray },
  count: { ...bs.setWidth(72), ...bs.setFont(36), textAlign: 'center', color: color.text_main_color },
});
