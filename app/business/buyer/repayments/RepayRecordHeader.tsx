/*
 * Draws the total amount, the number of buyers and the period above the record list, and below
 * them the checkbox for remote repayments where it is offered. It keeps no state: figures and the
 * tick come in as props, and a press is only reported to the parent, which flips the choice and
 * reloads the list.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Band } from '@/common/component/page/Band';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { readStamp } from '@/core/readTime';
import { getStartAndEndTimeDesc } from '@/core/timeFormat';
import type { RepayRecordTotals } from './repayRecordRequest';

interface Props {
  /**
   * Figures that are missing, null or empty are shown as 0.
   */
  totals: RepayRecordTotals;
  /** Only repayments from buyers' phones are listed. Missing where nobody can choose that. */
  isOnlineOnly?: boolean;
  /**
   * Carries no value, so the parent has to work out the new state from its own.
   */
  onChangeOnlineOnly: () => void;
}

/**
 * Called only when startTime is set; otherwise the line is left out. Both ends go through
 * readStamp first, because an Operand isn't necessarily a plain number.
 */
function describePeriod({ startTime, endTime }: RepayRecordTotals): string {
  const { firstDayDesc, secondDayDesc } = getStartAndEndTimeDesc(readStamp(startTime), readStamp(endTime));
  return `统计时间：${firstDayDesc}至${secondDayDesc}`;
}

/** The figures above the repayments. */
export function RepayRecordHeader({ totals, isOnlineOnly, onChangeOnlineOnly }: Props) {
  // isOnlineOnly has three cases: undefined hides the checkbox, false shows it empty and true
  // shows it ticked. That is why it is compared with undefined below; a plain truth test would
  // make the checkbox vanish as soon as it was unticked.
  return (
    <>
      <Band colors={[color.background_settle, color.lightGreenEDFAF3]} style={styles.head}>
        <View style={styles.columns}>
          <View style={styles.amountColumn}>
            <Text style={styles.caption}>还款合计（元）</Text>
            <FittingText style={styles.amount}>{String(totals.repayAmount || 0)}</FittingText>
          </View>
          <View style={styles.countColumn}>
            <Text style={styles.caption}>还款人数</Text>
            <Text style={styles.count}>{totals.repayBuyers || 0}</Text>
          </View>
        </View>
        {Boolean(totals.startTime) && <Text style={styles.period}>{describePeriod(totals)}</Text>}
      </Band>
      {isOnlineOnly !== undefined && (
        <View style={styles.filter}>
          <DimPressArea
            accessibilityRole="checkbox"
            accessibilityState={{ checked: isOnlineOnly }}
            aria-checked={isOnlineOnly}
            hitSlop={8}
            style={styles.choice}
            onPress={onChangeOnlineOnly}
          >
            <Image
              source={isOnlineOnly ? img.checkboxSelected : img.checkboxUnSelected}
              resizeMode="contain"
              style={styles.box}
            />
            <Text style={styles.choiceText}>远程还款</Text>
          </DimPressArea>
        </View>
      )}
    </>
  );
}

/**
 * The amount column may shrink and the count column may not, so a long amount gives way first.
 * `gap` takes a bare number, hence the `.width` read from what bs.setWidth returns.
 */
const styles = StyleSheet.create({
  head: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(32) },
  columns: { ...bs.rowSbC, gap: bs.setWidth(32).width },
  amountColumn: { flexShrink: 1, alignItems: 'flex-start' },
  countColumn: { flexShrink: 0, alignItems: 'flex-end' },
  caption: { ...f.h2, color: color.text_subtitle },
  amount: { ...f.h10, fontWeight: '700', ...bs.setMarginTop(8), color: color.text_green },
  count: { ...f.h10, fontWeight: '700', ...bs.setMarginTop(8), color: color.text_normal_black },
  period: { ...f.h1, ...bs.setMarginTop(16), color: color.text_subtitle },
  filter: { ...bs.rowEndC, ...bs.setPaddingHorizontal(32), ...bs.setHeight(80) },
  choice: { ...bs.rowStartC, gap: bs.setWidth(12).width },
  box: bs.setSquareImageStyle(36),
  choiceText: { ...f.h2, color: color.text_normal_black },
});
