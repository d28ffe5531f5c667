import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { InputBorderProps } from './inputBorder';

type InputSettings = Pick<
  TextInputProps,
  | 'autoFocus'
  | 'keyboardType'
  | 'maxLength'
  | 'multiline'
  | 'numberOfLines'
  | 'onBlur'
  | 'onFocus'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'selectTextOnFocus'
  | 'textAlignVertical'
>;

/** What the text inputs with a title in front have in common. */
export interface TitledInputProps extends InputSettings, InputBorderProps {
  title?: string;
  /** In design units. */
  titleWidth?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** Offers a button that empties the input. */
  showClose?: boolean;
  /** Stands behind the text, inside the box. */
  extraButton?: ReactNode;
  viewStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Tells apart the bars above the iOS keyboard. */
  nativeId?: string;
}

interface TitledRowProps extends Pick<TitledInputProps, 'title' | 'titleWidth' | 'titleStyle'> {
  /** What is wrong with the value; stands under the box. */
  message?: string;
  messageStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** The box. */
  children: ReactNode;
}

export function TitledRow({
  title,
  titleWidth = 84,
  titleStyle,
  message,
  messageStyle,
  style,
  children,
}: TitledRowProps) {
  return (
    <View style={style}>
      <View style={styles.row}>
        {title ? <Text style={[styles.title, bs.setWidth(titleWidth), titleStyle]}>{title}</Text> : null}
        {children}
      </View>
      {message ? (
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.message, title ? bs.setMarginLeft(titleWidth) : null, messageStyle]}
        >
          {message}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { ...bs.setFont(32), color: color.text_main_color },
  message: { ...bs.setFont(28), ...bs.setMarginTop(12), color: color.text_red_warning },
});
