/*
 * Draws the white card that messages and notices share: icon, title and time in a head row, the
 * caller's text below, and a red dot while unread. It holds no state; the read mark and the press
 * handler come from the caller.
 */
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
import { SubTitleText, TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** A second tap must not open a second page while the first slides in. */
const CLICK_INTERVAL = 1000;

interface MessageCardProps {
  icon: ImageSourcePropType;
  title: string;
  time: string;
  /**
   * When false, the dot appears with a label, which gives screen readers the same information.
   */
  isRead: boolean;
  onClick: () => void;
  style?: StyleProp<ViewStyle>;
  /** The text below the title. */
  children?: ReactNode;
}

/** What messages and notices have in common. */
export function MessageCard({ icon, title, time, isRead, onClick, style, children }: MessageCardProps) {
  // The caller's style goes to the outer view, so its margins lie outside the pressable card and
  // don't react to taps.
  return (
    <View style={[styles.place, style]}>
      <DimPressArea
        accessibilityRole="button"
        clickInterval={CLICK_INTERVAL}
        style={styles.card}
        onPress={onClick}
      >
        <View style={styles.head}>
          <Image source={icon} style={styles.icon} />
          <TitleText numberOfLines={1} style={styles.title}>
            {title}
          </TitleText>
          <SubTitleText>{time}</SubTitleText>
        </View>
        <View style={styles.body}>
          <View style={styles.text}>{children}</View>
          {!isRead && <View accessibilityLabel="未读" style={styles.dot} />}
        </View>
      </DimPressArea>
    </View>
  );
}

/**
 * Title and text take the free width. A long title is therefore cut to one line and leaves the
 * time visible, and the dot keeps its place at the right edge.
 */
const styles = StyleSheet.create({
  place: bs.setPaddingHorizontal(24),
  card: { ...bs.setPadding(24), ...bs.setBorderRadius(16), backgroundColor: color.pageBackgroundWhiteColor },
  head: bs.rowStartC,
  icon: bs.setSquareImageStyle(60),
  title: { ...bs.setMarginHorizontal(16), flex: 1 },
  body: { ...bs.rowStartC, ...bs.setMarginTop(16), ...bs.setMinHeight(40) },
  text: { flex: 1 },
  dot: {
    ...bs.setWidth(20),
    ...bs.setHeight(20),
    ...bs.setBorderRadius(10),
    ...bs.setMarginLeft(16),
    backgroundColor: color.text_red_warning,
  },
});
