/*
 * Adds to baseItem what fields with a text input share: taking the focus after mount, a border
 * that follows focus and validity, and a row under the box with the message and the length
 * counter. A subclass puts its platform input in `input` and draws the box itself, using the
 * styles and parts given here. Focus and validity are read from the state, the limit from
 * `validatorCheck`; clearing goes through the inherited `_onChange`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { DimPressArea } from '../press/DimPressArea';
import { KeyboardDoneBar } from '../press/KeyboardDoneBar';
import { baseItem, type ItemProps, type ItemState } from './baseItem';
import { focusedField } from './focusedField';
import { keepFocus } from './keepFocus';

export interface InputItemProps<V> extends ItemProps<V> {
  isAutoFocus?: boolean;
  hideBorder?: boolean;
  textRightAlign?: boolean;
  tipStyle?: StyleProp<ViewStyle>;
  multiline?: boolean;
  numberOfLines?: number;
}

/** What the base needs of the platform's input. */
export interface FocusableInput {
  focus(): void;
  blur(): void;
}

const AUTO_FOCUS_DELAY = 100;

/** The base of fields with a text input: focus, border, and the message under the box. */
export abstract class BaseInputItem<
  V = string,
  P extends InputItemProps<V> = InputItemProps<V>,
  S extends ItemState<V> = ItemState<V>,
> extends baseItem<V, P, S> {
  /**
   * Null until a subclass fills it; `_focus` and `_blur` do nothing then.
   */
  protected input: FocusableInput | null = null;

  override componentDidMount(): void {
    super.componentDidMount();
    if (!this.props.isAutoFocus) return;
    this.mirror({ isFocus: true });
    // Tells an old focus from a new one. If field A had it at mount and still has it after the 100
    // ms, this field takes over; if B has it by then, B keeps it and the focus mark set above is
    // withdrawn.
    const before = focusedField();
    setTimeout(() => {
      const now = focusedField();
      // Whoever has tapped another field meanwhile keeps the keyboard.
      if (now === null || now === before) this._focus();
      else if (now !== this.input) this.mirror({ isFocus: false });
    }, AUTO_FOCUS_DELAY);
  }

  _focus(): void {
    this.input?.focus();
  }

  protected _blur(): void {
    this.input?.blur();
  }

  /**
   * Focus outranks `hideBorder`, and a fault outranks focus: a focused faulty field is red, an
   * unfocused one with `hideBorder` transparent even when faulty. At full width the border is 0
   * wide, so the colour doesn't show.
   */
  protected _borderStyle(): ViewStyle {
    const { isFullWidth, hideBorder } = this.props;
    const { isFocus, validator } = this.state;
    const shown = isFocus || !hideBorder;
    const valid = isFocus ? color.border_green : color.text_gray;
    return {
      ...(isFullWidth ? styles.noBorder : styles.border),
      borderColor: shown ? (validator.isValid ? valid : color.border_red_warning) : 'transparent',
    };
  }

  protected override _contentStyle(): StyleProp<ViewStyle> {
    return styles.contentInset;
  }

  protected _renderValidateMessage(): ReactNode {
    const { isFullWidth, textRightAlign, tipBackgroundColor, tipStyle } = this.props;
    const { message } = this.state.validator;
    const { lengthTip } = this.validatorCheck;
    // With neither a message nor a counter the row is left out, padding included. With a counter
    // alone it stays, although the counter itself is lifted 50 units above its top.
    if (!message && !lengthTip) return null;
    return (
      <View
        style={[
          styles.messageRow,
          isFullWidth && styles.fullWidthMessage,
          textRightAlign && styles.rightAlignMessage,
          { backgroundColor: tipBackgroundColor ?? color.background_white_common },
          tipStyle,
        ]}
      >
        {message ? (
          <Text accessibilityLiveRegion="polite" style={styles.message}>
            {message}
          </Text>
        ) : null}
        {lengthTip && this.renderLengthTip()}
      </View>
    );
  }

  private renderLengthTip(): ReactNode {
    const { multiline, numberOfLines = 1 } = this.props;
    // Counts UTF-16 units, so 😀 adds 2, and a number counts by its digits: 120 gives 3.
    const length = String(this.state.value).length;
    return (
      <View style={styles.lengthTip}>
        {multiline && numberOfLines > 1 && length > 0 && (
          <DimPressArea
            {...keepFocus}
            accessibilityRole="button"
            style={styles.clear}
            onPress={() => this._onChange('')}
          >
            <Text style={styles.clearText}>清空</Text>
          </DimPressArea>
        )}
        <Text style={styles.counter}>
          {length}/{this.validatorCheck.maxLength}
        </Text>
      </View>
    );
  }

  protected _renderInputAccessoryView(): ReactNode {
    return <KeyboardDoneBar />;
  }
}

const styles = StyleSheet.create({
  border: { ...bs.setBorderWidth(2), ...bs.setBorderRadius(8) },
  noBorder: { borderWidth: 0, ...bs.setBorderRadius(8) },
  contentInset: bs.setPaddingHorizontal(32),
  messageRow: { ...bs.rowSbC, ...bs.setPaddingVertical(15) },
  fullWidthMessage: bs.setPaddingLeft(32),
  rightAlignMessage: { ...bs.setPaddingLeft(144), paddingBottom: 0 },
  message: { ...f.h2, color: color.text_red_warning },
  lengthTip: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setRight(20),
    ...bs.setTop(-50),
  },
  // Reaches beyond its text, so that a thumb finds it.
  clear: { ...bs.setPadding(16), ...bs.setMargin(-16), ...bs.setMarginRight(0) },
  clearText: { ...f.h1, color: color.text_green },
  counter: { ...f.h1, color: color.text_placeholder },
});
