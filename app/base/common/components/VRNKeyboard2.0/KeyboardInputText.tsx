/*
 * Draws a number field whose typing comes from a keyboard on the same channel, not from the
 * system's keyboard. A FieldModel holds the text, the focus and the blink count; useField creates
 * it once, lets it listen to the channel and passes it the owner's settings. A key changes the
 * model first, which then asks for a redraw and reports the text to the owner. When the owner
 * draws the field again, its value replaces the model's text, so an owner has to store what is
 * reported.
 */
import { type ReactNode, useEffect, useLayoutEffect, useReducer, useRef, useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { useOwnName } from '@/core/navigation/useOwnName';
import { Cursor } from './Cursor';
import { listen } from './channel';
import { FieldModel, type FieldSettings, ownersText } from './FieldModel';

export interface KeyboardInputTextProps extends Partial<FieldSettings> {
  /**
   * The cursor's room is kept even then.
   */
  hideCursor?: boolean;
  /** Draws the field in red. */
  warning?: boolean;
  leftDesc?: ReactNode;
  rightDesc?: ReactNode;
  /** Stands right before the value. */
  textMark?: ReactNode;
  /** Stands under the value. */
  bottomTip?: ReactNode;
  /** In design units, like `height` and `textFont`. */
  width?: number;
  height?: number;
  /**
   * Anything but 'left', also no value, moves the number to the right end.
   */
  textAlign?: 'left' | 'right';
  textFont?: number;
  textBold?: number | string;
  textColor?: ColorValue;
  tintColor?: ColorValue;
  selectedTintColor?: ColorValue;
  /**
   * Used for the ordinary state and for a disabled field; focus and warning have their own styles.
   */
  borderStyle?: StyleProp<ViewStyle>;
  focusBorderStyle?: StyleProp<ViewStyle>;
  warningBorderStyle?: StyleProp<ViewStyle>;
  /**
   * Replaces the width altogether, so `width` has no effect beside it. The height is still set.
   */
  customStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  leftStyle?: StyleProp<TextStyle>;
  rightStyle?: StyleProp<TextStyle>;
  textViewStyle?: StyleProp<ViewStyle>;
  textViewStyleChild?: StyleProp<ViewStyle>;
}

/** The goods panel's channel has large fields. */
const LARGE_FIELDS = 'goodsView';

/**
 * The defaults stand after the spread, because a property passed as undefined would otherwise
 * overwrite them.
 */
const settingsOf = (props: KeyboardInputTextProps, keyboradTag: string): FieldSettings => ({
  ...props,
  keyboradTag,
  touchLevel: props.touchLevel ?? '0',
  maxLength: props.maxLength ?? 8,
});

function useField(props: KeyboardInputTextProps) {
  // The model changes in place, which React can't notice. A rising count is a new state each time
  // and forces the drawing.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const tag = useOwnName(props.keyboradTag ?? '');
  // The initial function runs for the first drawing only; later settings reach the model through
  // ownerUpdate.
  const [model] = useState(() => new FieldModel(settingsOf(props, tag), redraw));

  // Fields that are created focused side by side must not take the focus from each other: they speak before
  // any of them listens.
  useLayoutEffect(() => {
    // The model has been focused since its constructor. This tells the fields already listening on
    // the channel, and those at other levels give up their focus.
    if (model.isFocus) model.askForFocus();
  }, [model]);
  // `hear` is an arrow property, so it keeps its `this` and its identity; the field listens anew
  // only when the tag changes.
  useEffect(() => listen(tag, model.hear), [model, tag]);

  // Only a drawing by the owner brings a new properties object, and with it the owner's value.
  const drawn = useRef(props);
  // After a key, React draws again with the same properties object, so the model's text is shown.
  // A drawing by the owner brings another object: if it still says 12 after 125 was reported, the
  // field goes back to 12.
  const isOwnersDrawing = drawn.current !== props;
  // On the first drawing the ref already holds these properties, so the model keeps what its
  // constructor set up.
  useLayoutEffect(() => {
    if (drawn.current === props) return;
    drawn.current = props;
    model.ownerUpdate(settingsOf(props, tag));
  }, [model, props, tag]);

  // ownerUpdate runs after this drawing and needn't cause another, so the owner's text must be
  // taken from the properties here, or the old one would stay on the screen.
  return { model, text: isOwnersDrawing ? ownersText(props) : model.text };
}

/** A number field that the number keyboard of the same tag types into. The owner keeps the value. */
export function KeyboardInputText(props: KeyboardInputTextProps) {
  const { model, text } = useField(props);
  const { isFocus } = model;
  const { disable, warning, leftDesc, rightDesc, height = 88, width = sz.screenWidth } = props;
  // Compared with the tag as the owner wrote it, not with the one useOwnName returned.
  const isLarge = props.keyboradTag === LARGE_FIELDS;
  const isWarning = warning && !disable;
  const cursorStyle = isLarge ? styles.largeCursor : styles.cursor;

  // A tap doesn't set the focus directly: the model sends its level over the channel, and the
  // field takes the focus on hearing it. Without a cursor an empty view of the same size stands in
  // its place, so the number doesn't jump when the focus comes or goes.
  return (
    <View style={[bs.setHeight(height), props.customStyle ?? bs.setWidth(width)]}>
      <DimPressArea
        aria-selected={isFocus}
        activeOpacity={1}
        style={[
          styles.content,
          {
            backgroundColor: isFocus
              ? (props.selectedTintColor ?? '#DFF7E6')
              : (props.tintColor ?? '#ffffff'),
          },
          borderOf(props, isFocus),
          props.contentStyle,
        ]}
        onPress={() => model.tap()}
      >
        {isText(leftDesc) ? (
          <Text style={[styles.left, isLarge && styles.largeLeft, props.leftStyle]}>{leftDesc}</Text>
        ) : (
          leftDesc
        )}
        <View
          style={[
            styles.value,
            props.textAlign !== 'left' && styles.atRight,
            isLarge && styles.largeValue,
            props.textViewStyle,
          ]}
        >
          <View style={[styles.line, props.textViewStyleChild]}>
            {isText(props.textMark) ? (
              <Text style={[valueStyle(props, isLarge), styles.whole]}>{props.textMark}</Text>
            ) : (
              props.textMark
            )}
            <FittingText style={valueStyle(props, isLarge)}>{text}</FittingText>
            {isFocus && !props.hideCursor ? (
              <Cursor blink={model.blink} style={cursorStyle} />
            ) : (
              <View style={cursorStyle} />
            )}
          </View>
          {props.bottomTip}
        </View>
        {isText(rightDesc) ? (
          <Text style={[styles.right, props.rightStyle]}>{rightDesc}</Text>
        ) : (
          rightDesc && <View style={styles.rightElement}>{rightDesc}</View>
        )}
      </DimPressArea>
    </View>
  );

  // Shared by the value and a textual mark before it, so both have the same letters. The warning
  // red beats the owner's `textColor`.
  function valueStyle({ textFont, textBold = 700, textColor }: KeyboardInputTextProps, large: boolean) {
    return [
      styles.text,
      bs.setFont(textFont ?? (large ? 80 : 40)),
      bs.setBold(textBold),
      { color: isWarning ? color.text_red_warning : (textColor ?? color.text_main_title) },
    ];
  }
}

/**
 * Asks for the type, not for truth, so that the number 0 is drawn as a text too.
 */
const isText = (desc: ReactNode): desc is string | number =>
  typeof desc === 'string' || typeof desc === 'number';

/**
 * The order decides: disabled beats warning, and warning beats focus. A focused field with a
 * warning therefore ignores `focusBorderStyle`. The result stands after the tint in the style
 * list, so the background of the built-in warning frames covers the tint.
 */
function borderOf(props: KeyboardInputTextProps, isFocus: boolean): StyleProp<ViewStyle> {
  if (props.disable) return props.borderStyle ?? styles.noBorder;
  if (props.warning) {
    return props.warningBorderStyle ?? (isFocus ? styles.focusedWarningBorder : styles.warningBorder);
  }
  if (isFocus) return props.focusBorderStyle ?? styles.focusBorder;
  return props.borderStyle ?? styles.border;
}

/**
 * Every built-in frame has this width, even the transparent one, so a change of state recolours
 * the border without moving the content.
 */
const frame = { ...bs.setBorderWidth(2), ...bs.setBorderRadius(8) };

/**
 * When room is short the number gives way, while the mark and the textual descriptions keep their
 * size.
 */
const styles = StyleSheet.create({
  content: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', ...bs.setPaddingHorizontal(15) },
  noBorder: { ...frame, borderColor: '#00000000' },
  border: { ...frame, borderColor: color.text_gray },
  focusBorder: { ...frame, borderColor: color.text_green },
  warningBorder: { ...frame, borderColor: '#C5C5C5', backgroundColor: '#ffffff' },
  focusedWarningBorder: { ...frame, borderColor: color.text_red_warning, backgroundColor: '#FFF7F7' },
  // In browsers texts give way unless told not to.
  whole: { flexShrink: 0 },
  // The lines of the descriptions are as high as their letters, so that they stand level with the value.
  left: {
    flexShrink: 0,
    ...bs.setFont(34),
    lineHeight: bs.setHeight(34).height,
    color: color.text_title,
    ...bs.setMarginBottom(25),
  },
  largeLeft: bs.setMarginBottom(24),
  right: {
    flexShrink: 0,
    ...bs.setMarginLeft(6),
    ...bs.setFont(28),
    lineHeight: bs.setHeight(28).height,
    color: color.text_title,
    ...bs.setMarginBottom(24),
  },
  rightElement: { flex: 1, alignItems: 'flex-end' },
  value: { alignSelf: 'center', flexShrink: 1 },
  atRight: { marginLeft: 'auto' },
  largeValue: { alignSelf: 'flex-end', ...bs.setMarginBottom(5) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  text: { textAlign: 'right', fontVariant: ['tabular-nums'], flexShrink: 1 },
  cursor: { ...bs.setWidth(4), ...bs.setHeight(44), ...bs.setMarginHorizontal(3) },
  largeCursor: { ...bs.setWidth(4), ...bs.setHeight(76), ...bs.setMarginHorizontal(3) },
});
