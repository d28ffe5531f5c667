import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface CornerRibbonProps {
  /** Disabled goods, or goods whose sale has stopped in this batch. */
  text: '停用' | '停售';
}

/** A grey band across the top left corner of the row or cell that holds it. */
export const CornerRibbon = ({ text }: CornerRibbonProps) => (
  <View style={styles.corner}>
    <View style={styles.band}>
      <Text style={styles.text}>{text}</Text>
    </View>
  </View>
);

/** From the corner to where the band leaves it. */
const SIDE = 62;
const HEIGHT = 26;
/** Its ends lie outside. */
const LENGTH = 120;
/** The middle of the band stands as far from both edges. */
const MIDDLE = (SIDE - HEIGHT / Math.SQRT2) / 2;

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    left: 0,
    ...bs.setSquareImageStyle(SIDE),
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  band: {
    position: 'absolute',
    ...bs.setTop(MIDDLE - HEIGHT / 2),
    ...bs.setLeft(MIDDLE - LENGTH / 2),
    ...bs.setWidth(LENGTH),
    ...bs.setHeight(HEIGHT),
    ...bs.rowCenterC,
    backgroundColor: color.obsoletTextGrayColro,
    transform: [{ rotate: '-45deg' }],
  },
  text: { ...bs.setFont(20), lineHeight: bs.setHeight(HEIGHT).height, color: color.text_white },
});
