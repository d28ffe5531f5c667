import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/common/component/texts/FittingText';
import { TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { getHoursNote } from './getHoursNote';

/** The title of a card of today's figures, with the hours of the stall's day where they aren't the usual ones. */
export const TodayTitle = ({ title }: { title: string }) => (
  <View style={styles.row}>
    <TitleText numberOfLines={1} style={styles.words}>
      {title}
    </TitleText>
    <FittingText style={styles.note}>{getHoursNote()}</FittingText>
  </View>
);

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, ...bs.setPaddingRight(16) },
  words: { flexShrink: 0 },
  note: { ...bs.setFont(28), flexShrink: 1, color: color.text_subtitle },
});
