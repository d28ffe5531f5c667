/*
 * Stacks two amounts from home.figures, the month's sales and the total credit, with a thin light
 * line between them. The first leads to StatisticsWeb with the month preset, unless the stall's
 * type rules that out. The second is left to HomeCreditTotal, which handles its own presses.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Band } from '@/common/component/page/Band';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { bs } from '@/common/style/bs';
import { STALL_TYPE } from '@/core/constants';
import { readFigure } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector } from '@/core/store/hooks';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { HomeBandFigure } from './HomeBandFigure';
import type { HomeBodyProps } from './HomeBodyProps';
import { HomeCreditTotal } from './HomeCreditTotal';

interface HomeSaleCreditCardProps extends HomeBodyProps {
  style?: StyleProp<ViewStyle>;
}

const light = ['rgba(255,255,255,0.05)', 'rgba(255,255,255,0.35)', 'rgba(255,255,255,0.05)'];

/** What the stall sold this month and what its buyers owe, on the dark band of the owner's home page. */
export function HomeSaleCreditCard({ navigation, style }: HomeSaleCreditCardProps) {
  const monthSaleAmount = useAppSelector(({ home }) =>
    readFigure(home.figures, (figures) => figures.monthSaleAmount),
  );
  const totalCreditAmount = useAppSelector(({ home }) =>
    readFigure(home.figures, (figures) => figures.totalCreditAmount),
  );
  // A missing userInfo gives undefined, which differs from BianJieBan, so the month's figure can
  // be pressed until the type is known. The comparison is strict and, unlike the one in
  // HomeHeader, doesn't convert the type first.
  const hasStatistics = useAppSelector(({ user }) => user.userInfo?.type !== STALL_TYPE.BianJieBan);
  const openMonth = () => {
    umAnalyticOnEvent('homeMonthSaleCountClick');
    navigatorTool.setProps({ navigation }).push('StatisticsWeb', { time: 'month' });
  };
  // onClick and the arrow hang on the same flag. Without onClick, HomeBandFigure disables the
  // press area and drops its button role, so an arrow would point to a page that can't be opened.
  return (
    <View style={[styles.card, style]}>
      <HomeBandFigure
        label="月销售额"
        amount={monthSaleAmount}
        onClick={hasStatistics ? openMonth : undefined}
      >
        {hasStatistics && <Arrow type="whiteRight" />}
      </HomeBandFigure>
      <Band colors={light} style={styles.line} />
      <HomeCreditTotal navigation={navigation} amount={totalCreditAmount} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...bs.setPaddingHorizontal(24), ...bs.setPaddingBottom(58) },
  line: { ...bs.setWidth(687), ...bs.setHeight(2), alignSelf: 'center' },
});
