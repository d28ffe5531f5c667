import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { HighlightPressArea } from '../press/HighlightPressArea';
import { isText } from '../texts/isText';
import { SubTitleText } from '../texts/ListTexts';

export interface ItemProps {
  /** The title: a text, or an element that is drawn as it is. */
  children?: ReactNode;
  /** In design units. */
  titleFont?: number;
  titleStyle?: StyleProp<TextStyle>;
  subTitle?: ReactNode | (() => ReactNode);
  extra?: ReactNode;
  arrow?: boolean;
  arrowSize?: 'lg' | 'md';
  onClick?: () => void;
  /** Drops further taps for so many milliseconds. */
  clickInterval?: number;
  style?: StyleProp<ViewStyle>;
}

/** A row of a settings or detail page. */
export function Item({
  children,
  titleFont = 36,
  titleStyle,
  subTitle,
  extra,
  arrow = false,
  arrowSize,
  onClick,
  clickInterval,
  style,
}: ItemProps) {
  const below = typeof subTitle === 'function' ? subTitle() : subTitle;
  const content = (
    <View style={styles.line}>
      <View style={styles.texts}>
        {/* A title put together from several texts comes as a list. */}
        {isText(children) || (Array.isArray(children) && children.every(isText)) ? (
          <Text style={[bs.setFont(titleFont), styles.title, titleStyle]}>{children}</Text>
        ) : (
          children
        )}
        {isText(below) ? <SubTitleText style={styles.subTitle}>{below}</SubTitleText> : below}
      </View>
      <View style={styles.end}>
        {extra}
        {arrow && (
          <Image
            source={img.iconRightArrowGray}
            resizeMode="contain"
            style={arrowSize === 'lg' ? styles.bigArrow : styles.arrow}
          />
        )}
      </View>
    </View>
  );
  if (!onClick) return <View style={[styles.row, style]}>{content}</View>;
  return (
    <HighlightPressArea
      accessibilityRole="button"
      underlayColor={color.background_page_gray}
      clickInterval={clickInterval}
      style={[styles.row, style]}
      onPress={() => onClick()}
    >
      {content}
    </HighlightPressArea>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    justifyContent: 'center',
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(28),
    backgroundColor: color.background_white_common,
  },
  line: bs.rowSbC,
  texts: { flex: 1 },
  title: { color: color.text_main_title },
  subTitle: bs.setMarginTop(16),
  end: bs.rowEndC,
  arrow: bs.setSquareImageStyle(36),
  bigArrow: bs.setSquareImageStyle(40),
});
