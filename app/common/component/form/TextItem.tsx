/*
 * Connects the platform's text input to the form field's base class. Typed text goes through the
 * check's `read` to `_onChange`, which stores and judges it, and it comes back to the input as
 * `value` out of the state. Subclasses spread `inputProps()` over their input and place the clear
 * button and the unit where they want them. The ref callback also enrolls the input in its form,
 * which lets the submit key find the next field.
 */
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { check } from '@/core/check';
import { keyboardDoneBarId } from '../press/KeyboardDoneBar';
import { BaseInputItem, type InputItemProps } from './BaseInputItem';
import { ClearButton } from './ClearButton';
import { focusNextInput, joinForm } from './nextInput';
import type { TextBoxProps } from './TextBox';

/** What a text field may hold: a number keeps its type until the user types. */
export type TextValue = string | number;

/** Settings of the platform's input pass through, apart from those that the field decides itself. */
type InputSettings = Omit<
  TextInputProps,
  keyof InputItemProps<TextValue> | 'style' | 'onChangeText' | 'onChange' | 'keyboardType'
>;

export interface TextItemProps extends InputItemProps<TextValue>, InputSettings {
  /** A unit behind the text. */
  afterText?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** What the text fields of the form pages have in common. */
export abstract class TextItem<P extends TextItemProps = TextItemProps> extends BaseInputItem<TextValue, P> {
  protected override input: TextInput | null = null;
  private leaveForm?: () => void;

  protected readonly onFocus = (): void => {
    this.props.onFocus?.();
    this.mirror({ isFocus: true });
  };

  protected readonly onBlur = (): void => {
    this.mirror({ isFocus: false });
    this.props.onBlur?.();
    // Without a real-time check, typing shows at most the special faults, so the full verdict
    // falls here, when the user leaves the field.
    if (!this.validatorCheck.isRealTime) this._validate();
    this.tellForm();
  };

  /**
   * `read` also gets the text before this change. It comes from `current`, because the state may
   * lag behind, and goes through `String`, because a stored value can still be a number.
   */
  private readonly type = (text: string): void =>
    this._onChange(this.validatorCheck.read(text, String(this.current)));
  protected readonly clear = (): void => this._onChange('');

  /**
   * React passes the input on mounting and null on unmounting. Leaving first means that the form
   * never holds an old input next to the new one. As a field of the instance the function stays
   * the same between drawings, so the input doesn't leave and join again each time.
   */
  private readonly holdInput = (input: TextInput | null): void => {
    this.input = input;
    this.leaveForm?.();
    const form = this.formName();
    this.leaveForm = form && input ? joinForm(form, input) : undefined;
  };

  /**
   * `blurOnSubmit` is off, so after the last field nothing would end the edit; the blur here does.
   */
  private readonly moveOn: TextInputProps['onSubmitEditing'] = (event) => {
    this.props.onSubmitEditing?.(event);
    const { input } = this;
    if (input && !focusNextInput(this.formName(), input)) input.blur();
  };

  /**
   * `multiline` alone isn't enough: without `numberOfLines` the count is 1, and the field behaves
   * as a single line.
   */
  protected isMultiline(): boolean {
    return Boolean(this.props.multiline) && (this.props.numberOfLines ?? 1) > 1;
  }

  /** Everything about the platform's input but its look. */
  protected inputProps(): TextBoxProps {
    // Takes the field's own props out, so that only settings of the platform's input are left in
    // `settings`.
    const {
      name,
      title,
      requisite,
      validateType,
      value,
      isStored,
      isNeedReset,
      isFullWidth,
      backgroundColor,
      tipBackgroundColor,
      contentBackgroundColor,
      backStyle,
      titleStyle,
      isAutoFocus,
      hideBorder,
      textRightAlign,
      tipStyle,
      afterText,
      textStyle,
      ...settings
    } = this.props;
    const { keyboardType, maxLength } = this.validatorCheck;
    const multiline = this.isMultiline();
    // The order decides who wins: what stands before `settings` is a default that a caller can
    // replace, what follows is fixed. The caller's `onFocus`, `onBlur` and `onSubmitEditing`
    // aren't lost, since the handlers here call them.
    return {
      returnKeyType: multiline ? undefined : 'next',
      accessibilityLabel: typeof title === 'string' ? title : settings.placeholder,
      textAlignVertical: multiline ? 'top' : 'center',
      inputAccessoryViewID: keyboardDoneBarId,
      ...settings,
      ref: this.holdInput,
      value: String(this.state.value),
      maxLength,
      keyboardType,
      // The keyboard stays up on the way to the next field.
      blurOnSubmit: false,
      onChangeText: this.type,
      onFocus: this.onFocus,
      onBlur: this.onBlur,
      onSubmitEditing: multiline ? undefined : this.moveOn,
    };
  }

  /**
   * The parent's value counts too: with '' in the state but "12" in the props, a focused
   * single-line field still offers the button.
   */
  protected canClear(): boolean {
    const { isFocus, value } = this.state;
    return isFocus && !this.isMultiline() && !(check.isEmpty(value) && check.isEmpty(this.props.value));
  }

  protected renderClearButton(style?: StyleProp<ViewStyle>): ReactNode {
    return this.canClear() ? <ClearButton style={[styles.clear, style]} onClick={this.clear} /> : null;
  }

  protected renderAfterText(style: StyleProp<TextStyle>): ReactNode {
    const { afterText } = this.props;
    return afterText ? <Text style={[styles.afterText, style]}>{afterText}</Text> : null;
  }
}

const styles = StyleSheet.create({
  clear: { alignSelf: 'center', ...bs.setMarginRight(-4) },
  afterText: { alignSelf: 'center', ...bs.setMarginRight(16), color: color.text_main_title },
});
