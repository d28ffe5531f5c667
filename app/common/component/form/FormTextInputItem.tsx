/*
 * Draws a form field in one of two modes: an editable box, or a plain line of title and value when
 * `forbidEdit` is set. `render` picks the title line and decides whether `renderBox` runs; the
 * validation message, the notes and the input accessory view follow in both modes. Value,
 * validation and input handlers come from `TextItem`, so the methods here only arrange what it
 * supplies.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { TextBox } from './TextBox';
import { TextItem, type TextItemProps } from './TextItem';

export interface FormTextInputItemProps extends TextItemProps {
  /** Shows the value as a line that can't be changed. */
  forbidEdit?: boolean;
  /** A line under the field. */
  notes?: string;
}

/** A text field with its title above the box or, with `textRightAlign`, inside it. */
export class FormTextInputItem extends TextItem<FormTextInputItemProps> {
  /**
   * What stands at the right end of the box. A subclass can override this to put something else
   * there without touching `renderBox`.
   */
  protected _getRightButtonView(): ReactNode {
    return this.renderClearButton();
  }

  /**
   * A text title shares one `Text` with the value, so both wrap as a single paragraph: title 金额
   * and value 5 read 金额：5. A title that is an element stands in front, and the text then begins
   * with the colon. Without a title the line is left out, value included.
   */
  protected _renderForbidView(): ReactNode {
    const { title } = this.props;
    if (!title) return null;
    return (
      <View style={styles.forbidRow}>
        {typeof title === 'string' ? null : title}
        <Text style={styles.forbidText}>
          {typeof title === 'string' ? title : ''}：{String(this.state.value)}
        </Text>
      </View>
    );
  }

  protected _renderNotes(): ReactNode {
    const { notes } = this.props;
    return notes ? <Text style={styles.notes}>{notes}</Text> : null;
  }

  /**
   * `inputProps()` is spread first, so the styles given here win over any it brings. The height
   * comes from `validatorCheck`, which holds one for the normal and one for the full-width box.
   * The title moves into the box only with `textRightAlign`; a text gets the inner style, an
   * element is drawn as it is.
   */
  private renderBox(): ReactNode {
    const { title, textRightAlign, isFullWidth, textStyle } = this.props;
    const { height, fullHeight } = this.validatorCheck;
    return (
      <TextBox
        {...this.inputProps()}
        boxStyle={[
          this._contentBackgroundStyle(),
          bs.setHeight(isFullWidth ? fullHeight : height),
          this._borderStyle(),
        ]}
        leftView={
          textRightAlign &&
          (typeof title === 'string' ? (
            <Text style={[styles.innerTitle, isFullWidth && styles.fullWidthTitle]}>{title}</Text>
          ) : (
            title
          ))
        }
        style={[
          styles.text,
          isFullWidth && styles.fullWidthText,
          textRightAlign && styles.rightText,
          this.isMultiline() && styles.lines,
          textStyle,
        ]}
      >
        {this._getRightButtonView()}
        {this.renderAfterText(f.h5)}
      </TextBox>
    );
  }

  /**
   * With `textRightAlign` the title line is dropped, because `renderBox` already shows the title
   * inside the box; drawing both would repeat it.
   */
  override render(): ReactNode {
    const { forbidEdit, textRightAlign } = this.props;
    const titleLine = forbidEdit ? this._renderForbidView() : this._renderTitleView();
    return (
      <View style={this._backgroundStyle()}>
        {!textRightAlign && titleLine}
        {!forbidEdit && this.renderBox()}
        {this._renderValidateMessage()}
        {this._renderNotes()}
        {this._renderInputAccessoryView()}
      </View>
    );
  }
}

/**
 * `fullWidthText` follows `text` in the style array, so a full-width box has 32 on the left and
 * keeps 16 on the right. `fullWidthTitle` shifts the inner title to the same 32.
 */
const styles = StyleSheet.create({
  forbidRow: { flexDirection: 'row', ...bs.setPaddingVertical(24) },
  forbidText: { ...f.h5, flexShrink: 1, color: color.text_main_title },
  innerTitle: { ...f.h2, ...bs.setMarginLeft(16), alignSelf: 'center', color: color.text_main_title },
  fullWidthTitle: bs.setMarginLeft(32),
  text: { ...f.h5, height: '100%', ...bs.setPaddingHorizontal(16), color: color.text_main_title },
  fullWidthText: bs.setPaddingLeft(32),
  rightText: { textAlign: 'right' },
  lines: bs.setPaddingVertical(16),
  notes: { ...f.h2, ...bs.setPaddingVertical(8), color: color.text_importantAmount },
});
