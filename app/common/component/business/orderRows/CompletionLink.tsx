/*
 * Draws a small green link with an icon and a caption, and reports its press to the caller.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** Leads to the weights and prices that a memo order lacks. */
export function CompletionLink({ onPress }: { onPress: () => void }) {
  return (
    <DimPressArea accessibilityRole="button" hitSlop={reach} style={styles.link} onPress={onPress}>
      <Image source={img.saleGreenAdd} resizeMode="contain" style={styles.icon} />
      <Text style={styles.text}>补重补价</Text>
    </DimPressArea>
  );
}

/**
 * Widens the touch area by 20 design units above and below, since the link is only as high as its
 * text. The sides stay at 0, so that it doesn't reach over its neighbours in the row.
 */
const reach = { top: bs.setHeight(20).height, bottom: bs.setHeight(20).height, left: 0, right: 0 };

const styles = StyleSheet.create({
  link: { ...bs.rowStartC, flexShrink: 0 },
  icon: { ...bs.setSquareImageStyle(28), ...bs.setMarginRight(8) },
  text: { ...bs.setFont(28), fontWeight: '700', color: color.text_green },
});
