import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseInputItem, type InputItemProps } from '@/common/component/form/BaseInputItem';
import { earliestDebt } from '@/common/component/form/datePicker/earliestDebt';
import { TimeRow } from '@/common/component/form/datePicker/TimeRow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface DateTimeCellProps extends InputItemProps<string> {
  cellTitle: string;
}

/** When the debt arose, as `TimeHourFormat` writes it; empty for the current time. */
export class DateTimeCell extends BaseInputItem<string, DateTimeCellProps> {
  private readonly choose = (value: string): void => this._onChange(value);
  private readonly clear = (): void => this._onChange('');

  override render(): ReactNode {
    const { value } = this.state;
    return (
      <View style={this.props.backStyle}>
        <TimeRow
          title={this.props.cellTitle}
          value={value}
          minDate={earliestDebt(value)}
          style={styles.row}
          titleStyle={styles.title}
          valueStyle={!value && styles.hint}
          onChoose={this.choose}
          onClear={this.clear}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { ...bs.setHeight(112), ...bs.setPaddingHorizontal(32) },
  title: { fontWeight: 'normal', color: color.text_main_color },
  hint: { color: color.text_placeholder },
});
