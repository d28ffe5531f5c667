/*
 * Draws the money taken in: a head row with the total, then one row for each way of paying with a
 * bar that compares it to the others. A tap on the total and a tap on a row both end in
 * `openFlow`, which opens the same hosted page and differs only in the `payType` it sends. The
 * figures arrive finished in `data`; nothing is loaded or sorted here, so rows keep the order of
 * `payMethodList`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { FittingText } from '@/common/component/texts/FittingText';
import { TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { num } from '@/core/num';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { batchDutyIncomeAndExpendWebPath } from '@/web/saleCountWeb/pagePaths';
import type { ClassesCountDataModel } from './ClassesCountDataModel';

interface ClassesIncomeStatisticsCardViewProps {
  /**
   * The default of 0 steps in for `undefined` only; a `null` would go on to the label and to
   * `num.thousands`.
   */
  totalAmount?: number;
  onRightClick: () => void;
}

/** The money that shifts have really taken in. */
export const ClassesIncomeStatisticsCardView = ({
  totalAmount = 0,
  onRightClick,
}: ClassesIncomeStatisticsCardViewProps) => (
  <CardView
    border={false}
    headerTitle={<TitleText>班次实收</TitleText>}
    headerExtra={
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={`班次实收${totalAmount}元`}
        style={styles.total}
        onPress={onRightClick}
      >
        <FittingText style={styles.totalText}>{num.thousands(totalAmount)}</FittingText>
        <Arrow />
      </DimPressArea>
    }
  />
);

/**
 * Sent when the total is tapped, so the address part becomes `&payType=0`; a row sends its own
 * `payMethod` instead.
 */
const ALL_METHODS = 0;
/**
 * Width of a full bar, in the units of `bs`. The track's style and the bar's sum both use it, so
 * they can't drift apart: an amount of 50 with a `maxPayAmount` of 200 gives 270 * 50 / 200 =
 * 67.5, a quarter of the track.
 */
const TRACK = 270;

interface IncomeStatisticsViewProps {
  data: ClassesCountDataModel;
  navigation: CallerProps['navigation'];
}

/** What shifts have taken in by each way of paying. */
export function IncomeStatisticsView({ data, navigation }: IncomeStatisticsViewProps) {
  const { balanceSn, dutySaleVO } = data;
  const { paymentAmount, payMethodList, maxPayAmount } = dutySaleVO;

  // Without a `balanceSn` there is nothing to ask the page for, so the tap ends before the event
  // is counted and before anything is opened.
  const openFlow = (payMethod: number) => {
    if (!balanceSn) return;
    umAnalyticOnEvent('classesCountIncomeAndExpendClick');
    navigatorTool.setProps({ navigation }).push('SaleCountWeb', {
      title: '收支流水',
      url: batchDutyIncomeAndExpendWebPath,
      sn: balanceSn,
      paramsUrl: `&payType=${payMethod}`,
      autoRefresh: false,
    });
  };

  // `payMethod` is the key, so it has to be unique within the list. The box around the icon is
  // drawn even when there is no icon, which keeps the names in line. The test `amount > 0` yields
  // a boolean, so a zero amount leaves an empty track; a bare `amount &&` would put the number 0
  // into a `View`, which React Native refuses outside a `Text`.
  return (
    <View style={styles.card}>
      <ClassesIncomeStatisticsCardView
        totalAmount={paymentAmount}
        onRightClick={() => openFlow(ALL_METHODS)}
      />
      {payMethodList.map(({ payMethod, title, icon, amount }) => (
        <DimPressArea
          key={payMethod}
          accessibilityRole="button"
          style={styles.row}
          onPress={() => openFlow(payMethod)}
        >
          <View style={styles.icon}>{icon && <Image source={icon} style={styles.icon} />}</View>
          <Text numberOfLines={1} style={styles.name}>
            {title}
          </Text>
          <View style={styles.track}>
            {/* More has gone out than come in: no bar. */}
            {amount > 0 && <View style={[styles.bar, bs.setWidth((TRACK * amount) / maxPayAmount)]} />}
          </View>
          <FittingText style={styles.amount}>{num.thousands(amount)}</FittingText>
          <Arrow />
        </DimPressArea>
      ))}
    </View>
  );
}

/**
 * The fixed width of `name` makes all tracks start at the same place, and `amount` takes what is
 * left of the row. `overflow: 'hidden'` on the track cuts off whatever would reach beyond its
 * rounded ends.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setMarginTop(16),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  total: {
    ...bs.rowEndC,
    ...bs.setMinWidth(250),
    flexShrink: 1,
    alignSelf: 'stretch',
    ...bs.setPaddingRight(24),
  },
  totalText: {
    ...bs.setFont(44),
    flexShrink: 1,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_main_color,
  },
  row: {
    ...bs.rowStartC,
    ...bs.setHeight(96),
    ...bs.setPaddingHorizontal(24),
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
  icon: bs.setSquareImageStyle(40),
  name: {
    ...bs.setFont(28),
    ...bs.setWidth(140),
    ...bs.setMarginHorizontal(12),
    color: color.text_main_color,
  },
  track: {
    ...bs.setWidth(TRACK),
    ...bs.setHeight(16),
    ...bs.setBorderRadius(8),
    overflow: 'hidden',
    backgroundColor: color.background_page_common,
  },
  bar: { height: '100%', ...bs.setBorderRadius(8), backgroundColor: '#FFA700' },
  amount: {
    ...bs.setFont(30),
    flex: 1,
    ...bs.setMarginLeft(16),
    textAlign: 'right',
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_main_color,
  },
});
