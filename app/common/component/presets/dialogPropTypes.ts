import type { ReactNode } from 'react';
import type { ColorValue, TextStyle } from 'react-native';

/** The properties that every dialog host may rely on. */
export interface dialogPropTypes {
  visible?: boolean;
  /** A text, or a view that is drawn as it is. */
  header?: ReactNode;
  hiedeHeader?: boolean;
  headerAlign?: TextStyle['textAlign'];
  headerColor?: ColorValue;
  /** A text, or a view that is drawn as it is. */
  content?: ReactNode;
  contentAlign?: TextStyle['textAlign'];
  /** Leaves out the line above the footer. */
  hideBorder?: boolean;
  /** "message" gives one button across the footer, anything else the pair. */
  type?: string;
  messageText?: string;
  cancelText?: string;
  cancelTextColor?: ColorValue;
  pressCancel?: () => void;
  confirmText?: string;
  confirmTextColor?: ColorValue;
  pressConfirm?: () => void;
  clickMask?: () => void;
  showCleanButton?: boolean;
  cleanEvent?: () => void;
}
