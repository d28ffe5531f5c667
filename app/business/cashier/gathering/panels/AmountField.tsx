/*
 * Both fields here pass their props through one helper, which turns them into the props of the
 * shared keyboard input, and then add their own height, font and styles. They keep no state of
 * their own: the amount comes in as value, and typed text leaves through onChange unparsed.
 */
import { StyleSheet } from 'react-native';
import {
  KeyboardInputText,
  type KeyboardInputTextProps,
} from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import type { Amount } from '@/business/cashier/checkout/amounts/types';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { panelHeights } from './panelStyles';
import { CASH_KEYBOARD } from './types';

interface AmountFieldProps
  extends Pick<KeyboardInputTextProps, 'textMark' | 'warning' | 'disable' | 'defaultFocus'> {
  level: string;
  value: Amount;
  onChange: (typed: string) => void;
}

const LONGEST = 12;
const PALE_RED = '#FFF7F7';

/**
 * The caller's remaining props are spread first, so the settings below win over them. A falsy
 * value such as '' or 0 becomes the text '0', while '12.5' stays as it is.
 */
const common = ({ level, value, onChange, ...rest }: AmountFieldProps): KeyboardInputTextProps => ({
  ...rest,
  keyboradTag: CASH_KEYBOARD,
  touchLevel: level,
  defaultValue: value || '0',
  maxLength: LONGEST,
  warningBorderStyle: styles.warning,
  selectedTintColor: rest.warning ? PALE_RED : undefined,
  onValueChange: onChange,
});

/** An amount in a row of the pay screen. */
export const AmountField = (props: AmountFieldProps) => (
  <KeyboardInputText
    {...common(props)}
    height={panelHeights.field}
    textFont={38}
    customStyle={styles.small}
  />
);

/** The amount that the screen is about, named after the pay method. */
export const ReceivedField = ({ name, ...props }: AmountFieldProps & { name: string }) => (
  <KeyboardInputText
    {...common(props)}
    height={panelHeights.received}
    textFont={56}
    leftDesc={name}
    leftStyle={styles.name}
    customStyle={styles.large}
    contentStyle={styles.centred}
  />
);

/**
 * Read only when a field renders, by which time the module has run to its end. Calling common
 * while the module loads would fail, as this const isn't set yet.
 */
const styles = StyleSheet.create({
  small: bs.setWidth(320),
  large: { width: '100%', ...bs.setMarginVertical(8) },
  centred: { alignItems: 'center' },
  name: { ...bs.setFont(34), fontWeight: '500', marginBottom: 0, lineHeight: undefined },
  warning: { ...bs.setBorderWidth(2), ...bs.setBorderRadius(8), borderColor: color.border_red_warning },
});
