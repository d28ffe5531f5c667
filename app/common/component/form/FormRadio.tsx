import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { SwitchImage } from '../texts/SwitchImage';
import { baseItem, type ItemProps } from './baseItem';

export interface FormRadioProps extends ItemProps<boolean> {
  onRadioChange?: (value: boolean) => void;
}

/** A switch behind its title. */
export class FormRadio extends baseItem<boolean, FormRadioProps> {
  private readonly toggle = (): void => {
    const value = !this.current;
    this._onChange(value);
    this.props.onRadioChange?.(value);
  };

  override render(): ReactNode {
    const isOwnTitle = isValidElement(this.props.title);
    return (
      <View style={[styles.row, this._backgroundStyle()]}>
        <View style={isOwnTitle ? styles.wideTitle : null}>{this._renderTitleView()}</View>
        <SwitchImage
          value={this.state.value === true}
          valueChange={this.toggle}
          style={[styles.switch, !isOwnTitle && styles.besideText]}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The switch of a title with more to it stands at the right edge.
  wideTitle: { flex: 1 },
  switch: { ...bs.setRectangleImageStyle(102, 62), ...bs.setMarginLeft(16) },
  // A title that is a text has more room above than below.
  besideText: bs.setMarginTop(16),
});
