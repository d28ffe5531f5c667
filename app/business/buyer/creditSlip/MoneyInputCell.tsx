import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextBox } from '@/common/component/form/TextBox';
import { TextItem } from '@/common/component/form/TextItem';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** An amount at the right end of a row, in large letters once it is typed. */
export class MoneyInputCell extends TextItem {
  override render(): ReactNode {
    const { title, afterText, backStyle } = this.props;
    const amount = String(this.state.value);
    return (
      <View style={[styles.cell, backStyle]}>
        <TextBox
          {...this.inputProps()}
          // A saved amount may be longer than what can be typed, and must not be cut.
          maxLength={Math.max(this.validatorCheck.maxLength, amount.length)}
          boxStyle={styles.row}
          leftView={<Text style={styles.title}>{title}</Text>}
          style={[styles.input, amount !== '' && styles.amount]}
        >
          <Text style={styles.unit}>{afterText}</Text>
        </TextBox>
        {this._renderValidateMessage()}
        {this._renderInputAccessoryView()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  cell: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
  row: bs.setHeight(112),
  title: { ...bs.setFont(32), color: color.text_main_color },
  input: { ...bs.setFont(32), height: '100%', color: color.text_main_color, textAlign: 'right' },
  amount: { ...bs.setFont(44), fontWeight: 'bold' },
  unit: { ...bs.setFont(32), ...bs.setMarginLeft(12), color: color.text_main_color },
});
