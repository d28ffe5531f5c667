import { Component, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** Base of small views that have the style system at hand. */
export class BaseView<
  Props extends { style?: StyleProp<ViewStyle> } = { style?: StyleProp<ViewStyle> },
> extends Component<Props> {
  bs = bs;
  color = color;
  override state = {};

  renderView(): ReactNode {
    return null;
  }

  override render() {
    return <View>{this.renderView()}</View>;
  }
}
