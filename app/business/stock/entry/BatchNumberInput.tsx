import { StyleSheet } from 'react-native';
import { TextBox } from '@/common/component/form/TextBox';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { num } from '@/core/num';
import { EntryRow } from './EntryRow';

interface BatchNumberInputProps {
  /** The digits that were typed. */
  text: string;
  /** The number that goes out while nothing is typed; 0 or less for none. */
  batchNumber: number;
  onChange: (digits: string) => void;
}

/** The running number of the supplier's trucks: the proposed one, or what was typed instead. */
export const BatchNumberInput = ({ text, batchNumber, onChange }: BatchNumberInputProps) => (
  <EntryRow label="批次号">
    <TextBox
      accessibilityLabel="批次号"
      barId="batchNumber"
      keyboardType="number-pad"
      maxLength={4}
      value={text}
      placeholder={batchNumber > 0 ? num.fillAtLeast4Number(batchNumber) : ''}
      boxStyle={styles.box}
      style={styles.text}
      onChangeText={(typed) => onChange(typed.replace(/\D/g, ''))}
    />
  </EntryRow>
);

const styles = StyleSheet.create({
  box: {
    ...bs.setWidth(160),
    ...bs.setHeight(72),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_input,
  },
  text: { ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color, textAlign: 'center' },
});
