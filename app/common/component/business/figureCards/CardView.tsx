import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';

export interface CardViewProps {
  headerIcon?: ImageSourcePropType;
  headerTitle?: ReactNode;
  /** At the right end of the header. */
  headerExtra?: ReactNode;
  /** Makes the whole header a button. */
  onHeaderClick?: () => void;
  /** Without it the card is its header alone. */
  content?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  /** Lines above and below the card. */
  border?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
}

/** A card of figures as wide as the screen: a header with an icon, and a body below it. */
export function CardView({
  headerIcon = img.iconRealInComeGreen,
  headerTitle,
  headerExtra,
  onHeaderClick,
  content,
  contentStyle,
  border = true,
  cardStyle,
  headerStyle,
}: CardViewProps) {
  const header = (
    <>
      <View style={styles.titleSide}>
        <Image source={headerIcon} style={styles.icon} />
        <View style={styles.title}>{headerTitle}</View>
      </View>
      {headerExtra}
    </>
  );
  return (
    <View style={[styles.card, border && cs.borderVerticalStyle, cardStyle]}>
      {onHeaderClick ? (
        <DimPressArea
          accessibilityRole="button"
          style={[styles.header, headerStyle]}
          onPress={() => onHeaderClick()}
        >
          {header}
        </DimPressArea>
      ) : (
        <View style={[styles.header, headerStyle]}>{header}</View>
      )}
      {content ? <View style={[styles.body, contentStyle]}>{content}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', backgroundColor: color.background_white_common },
  header: { ...bs.rowSbC, ...bs.setPaddingLeft(22) },
  titleSide: { ...bs.rowStartC, flexShrink: 1 },
  icon: bs.setSquareImageStyle(48),
  title: { ...bs.setHeight(80), ...bs.setMarginLeft(12), flexShrink: 1, justifyContent: 'center' },
  body: { ...bs.setBorderTopWidth(1), borderTopColor: color.border_common },
});
