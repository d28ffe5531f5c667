/*
 * Draws a field as a row, title column first and box second, with the validation message below in
 * line with the box. `render` asks `TextItem` for the input props and the multi-line flag, then
 * fills the box with a clear button or a length tip. Two counters can appear independently: one
 * from the `maxLength` prop, one from the validator's `lengthTip`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { DimPressArea } from '../press/DimPressArea';
import { keepFocus } from './keepFocus';
import { TextBox } from './TextBox';
import { TextItem } from './TextItem';

/**
 * Design units for one line of text. The box is this times `numberOfLines`, so three lines give
 * 240, while the title stays one line tall and level with the first line.
 */
const LINE_HEIGHT = 80;

/** A text field with its title in a column on the left. */
export class FormTitleInputItem extends TextItem {
  /**
   * `render` passes the multi-line flag as `hidden`: a multi-line box has no clear button here,
   * and is emptied through the length tip if the validator asks for one.
   */
  protected _getRightButtonView(hidden = false): ReactNode {
    return hidden ? null : this.renderClearButton();
  }

  /**
   * Replaces the inherited message so that it can be indented by 144, the width of the title
   * column, and start under the box.
   */
  protected override _renderValidateMessage(): ReactNode {
    const { message } = this.state.validator;
    if (!message) return null;
    return (
      <View style={[styles.messageRow, this.props.tipStyle]}>
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.message, this.props.textRightAlign && styles.right]}
        >
          {message}
        </Text>
      </View>
    );
  }

  /**
   * Works from the validator's `lengthTip` and `maxLength`, not from the props, and draws nothing
   * unless the tip is asked for.
   */
  protected _renderLenTip(): ReactNode {
    const { lengthTip, maxLength } = this.validatorCheck;
    if (!lengthTip) return null;
    const { length } = String(this.state.value);
    const counter = (
      <Text style={styles.counter}>
        {length}/{maxLength}
      </Text>
    );
    // An empty field has nothing to clear, so the counter is a plain view. It lets touches
    // through, and a tap on that corner still reaches the input.
    if (length === 0) {
      return (
        <View pointerEvents="none" style={styles.lengthTip}>
          {counter}
        </View>
      );
    }
    // Once there is text, the whole tip is a button that empties the field. Only a multi-line
    // field spells this out with 清空; in a single line the counter alone is pressed.
    return (
      <DimPressArea {...keepFocus} accessibilityRole="button" style={styles.lengthTip} onPress={this.clear}>
        {this.isMultiline() && <Text style={styles.clearText}>清空</Text>}
        {counter}
      </DimPressArea>
    );
  }

  /**
   * `maxLength` of 0 or none draws no inner counter. `textStyle` comes last in the style array and
   * so can override alignment and padding.
   */
  override render(): ReactNode {
    const { title, maxLength, numberOfLines = 1, textRightAlign, textStyle } = this.props;
    const multiline = this.isMultiline();
    return (
      <View style={this._backgroundStyle()}>
        <View style={styles.row}>
          {typeof title === 'string' ? <Text style={styles.title}>{title}</Text> : title}
          <TextBox
            {...this.inputProps()}
            boxStyle={[styles.box, bs.setHeight(LINE_HEIGHT * numberOfLines), this._borderStyle()]}
            style={[styles.text, textRightAlign && styles.right, multiline && styles.lines, textStyle]}
          >
            {this._getRightButtonView(multiline)}
            {maxLength ? (
              <Text pointerEvents="none" style={[styles.counter, styles.innerCounter]}>
                {String(this.state.value).length}/{maxLength}
              </Text>
            ) : null}
            {this.renderAfterText(f.h3)}
            {this._renderLenTip()}
          </TextBox>
        </View>
        {this._renderValidateMessage()}
        {this._renderInputAccessoryView()}
      </View>
    );
  }
}

/**
 * The title's `lineHeight` equals its height, which centres a single line of it vertically.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  title: {
    ...f.h3,
    ...bs.setWidth(144),
    ...bs.setHeight(LINE_HEIGHT),
    lineHeight: bs.setHeight(LINE_HEIGHT).height,
    color: color.text_main_color,
  },
  box: { flex: 1, backgroundColor: color.background_white_common },
  text: {
    ...f.h3,
    height: '100%',
    ...bs.setPaddingHorizontal(16),
    color: color.text_main_color,
    textAlign: 'left',
  },
  right: { textAlign: 'right' },
  lines: bs.setPaddingVertical(16),
  messageRow: { ...bs.setMarginLeft(144), ...bs.setPaddingTop(12) },
  message: { ...f.h2, color: color.text_red_warning },
  counter: { ...f.h1, color: color.text_placeholder },
  innerCounter: bs.setMarginRight(16),
  lengthTip: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    ...bs.rowEndC,
    ...bs.setPadding(16),
  },
  clearText: { ...f.h1, ...bs.setMarginRight(16), color: color.text_green },
});
