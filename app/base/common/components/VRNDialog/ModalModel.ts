import type { ColorValue, StyleProp, ViewProps, ViewStyle } from 'react-native';

/** How a modal's mask behaves and looks. */
export interface ModalModel {
  /** A tap outside the content closes the modal. */
  maskClosable?: boolean;
  /** The content draws its own mask area and handles taps on it itself. */
  isCustomContent?: boolean;
  /** A fixed mask that takes every touch, the content's too, instead of one that makes way for the keyboard. */
  fixArea?: boolean;
  maskBackground?: ColorValue;
  maskStyle?: StyleProp<ViewStyle>;
  /** Extra options of the layer that makes way for the keyboard. */
  scrollProps?: ViewProps;
  /** Design units kept free between the focused input and the soft keyboard. */
  extraScrollHeight?: number;
  /** Called after a tap on the mask has closed the modal. */
  onPress?: () => void;
  /** Card width in design units. */
  width?: number;
}
