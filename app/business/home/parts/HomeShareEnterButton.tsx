/*
 * Draws a pressable pill whose words are looked up by `type` in a fixed table, so another kind of
 * pill needs only another entry there.
 */
import { StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';

const captions = { homeCreditShare: '赊欠分享' };

interface HomeShareEnterButtonProps {
  type: keyof typeof captions;
  /**
   * Left out, the pill looks the same and a tap does nothing. The handler gets no press event.
   */
  onClick?: () => void;
}

/** The green pill at the end of a figure. */
export const HomeShareEnterButton = ({ type, onClick }: HomeShareEnterButtonProps) => (
  <DimPressArea accessibilityRole="button" style={styles.pill} onPress={() => onClick?.()}>
    <Text style={styles.caption}>{captions[type]}</Text>
  </DimPressArea>
);

const styles = StyleSheet.create({
  pill: {
    ...bs.rowCenterC,
    ...bs.setHeight(56),
    ...bs.setBorderRadius(28),
    ...bs.setPaddingHorizontal(20),
    flexShrink: 0,
    backgroundColor: '#34CA82',
  },
  caption: { ...bs.setFont(28), color: 'white' },
});
