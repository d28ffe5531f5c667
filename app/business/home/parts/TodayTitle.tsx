import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/common/component/texts/FittingText';
import { TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { UserInfoManager } from '@/login/UserInfoManager';

/** Nothing where the stall's day begins at midnight. */
function getHoursNote(): string {
  const hour = UserInfoManager.getInstance().getBusinessHours();
  return hour ? `(统计时间今日${hour}:00 到 次日${hour}:00)` : '';
}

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
