/*
 * Draws a read-only row, a label in a fixed column and a bold value beside it. The text is taken
 * straight from the props, while the background comes from `BaseInputItem`, as for the other items
 * built on it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { BaseInputItem, type InputItemProps } from './BaseInputItem';
import type { TextValue } from './TextItem';

export interface FormLabelItemProps extends InputItemProps<TextValue> {
  label?: string;
}

/** A value that the user can't change. It belongs to the form like any other: it is checked and submitted. */
export class FormLabelItem extends BaseInputItem<TextValue, FormLabelItemProps> {
  /**
   * An empty label leaves no column behind: the value has `flex: 1` and then takes the whole row.
   */
  protected renderLabel(): ReactNode {
    const { label } = this.props;
    return label ? <Text style={styles.label}>{label}</Text> : null;
  }

  /**
   * `textRightAlign` moves only the value; the label stays at the left.
   */
  override render(): ReactNode {
    return (
      <View style={[styles.row, this._backgroundStyle()]}>
        {this.renderLabel()}
        <Text style={[styles.value, this.props.textRightAlign && styles.right]}>{this.props.value}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', ...bs.setMinHeight(80) },
  label: { ...f.h3, ...bs.setWidth(144), color: color.text_main_color },
  value: { ...f.h3, flex: 1, fontWeight: 'bold', color: color.text_main_title },
  right: { textAlign: 'right' },
});
