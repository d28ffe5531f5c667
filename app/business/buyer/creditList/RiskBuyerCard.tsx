import { Image, ImageBackground, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector } from '@/core/store/hooks';
import { CREDITLIST_JUMP_TYPE } from './TotalCreditListParams';

interface HalfProps {
  title: string;
  count: number;
  onPress: () => void;
}

const Half = ({ title, count, onPress }: HalfProps) => (
  <DimPressArea accessibilityRole="button" style={styles.half} onPress={onPress}>
    <Text style={styles.caption}>{title}</Text>
    <Text numberOfLines={1} style={styles.count}>
      {count}人
    </Text>
    <Arrow />
  </DimPressArea>
);

/** Warns the owner of buyers over their credit limit and of overdue ones; not there while nobody is. */
export function RiskBuyerCard({ navigation }: Pick<CallerProps, 'navigation'>) {
  const exceedingCount = useAppSelector(({ home }) => Number(home.figures?.exceedingCount ?? 0));
  const overdueCount = useAppSelector(({ home }) => Number(home.figures?.overdueCount ?? 0));
  if (exceedingCount <= 0 && overdueCount <= 0) return null;
  const open = (filterType: string) => () =>
    navigatorTool.setProps({ navigation }).push('TotalCreditList', { filterType });
  return (
    <ImageBackground source={img.riskBgImg} style={styles.card}>
      <View style={styles.titleRow}>
        <Image source={img.riskTipImg} style={styles.icon} />
        <Text style={styles.title}>风险买家提醒</Text>
      </View>
      <View style={styles.halves}>
        <Half title="超额买家" count={exceedingCount} onPress={open(CREDITLIST_JUMP_TYPE.EXCEEDING_COUNT)} />
        <View style={styles.line} />
        <Half title="逾期买家" count={overdueCount} onPress={open(CREDITLIST_JUMP_TYPE.OVERDUE_COUNT)} />
      </View>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  card: { ...bs.setRectangleImageStyle(720, 160), ...bs.setMarginTop(32), alignSelf: 'center' },
  titleRow: { ...bs.rowStartC, ...bs.setHeight(72), ...bs.setPaddingHorizontal(24) },
  icon: { ...bs.setSquareImageStyle(36), ...bs.setMarginRight(8) },
  title: { ...bs.setFont(30), fontWeight: 'bold', color: color.text_normal_black },
  halves: { ...bs.rowStartC, flex: 1 },
  half: { ...bs.rowStartC, ...bs.setPaddingHorizontal(24), flex: 1, height: '100%' },
  caption: { ...bs.setFont(28), color: color.text_normal_black },
  count: {
    ...bs.setFont(32),
    flex: 1,
    fontWeight: 'bold',
    color: color.text_red_warning,
    textAlign: 'right',
  },
  line: { ...bs.setRectangleImageStyle(2, 40), backgroundColor: color.border_gray },
});
