/*
 * Draws the repayments of one buyer in one of three shapes, depending on their number: nothing at
 * all, a single line that carries the buyer's name itself, or a heading with name and sum above
 * the lines. `EntryLine` serves both shapes that show something, and a tap on it hands the whole
 * entry to `onOpen`. There is no state; what is shown follows from the props.
 */
import { Fragment, memo, type ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import { DividerLine } from '@/common/component/display/DividerLine';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { showShortTime } from '@/core/readTime';
import type { RepaidBuyer, RepaymentEntry } from './repayRecordRequest';

interface Props {
  buyer: RepaidBuyer;
  /**
   * Should stay the same function between renders: the group is wrapped in `memo`, and a new
   * function would have it drawn again each time.
   */
  onOpen: (entry: RepaymentEntry) => void;
}

const Green = ({ children }: { children: ReactNode }) => <Text style={styles.green}>{children}</Text>;

/**
 * `buyerName` is given just where no heading above names the buyer. Left out, it draws nothing,
 * and the line holds the entry's text alone.
 */
function EntryLine({
  entry,
  onOpen,
  buyerName,
}: {
  entry: RepaymentEntry;
  onOpen: Props['onOpen'];
  buyerName?: ReactNode;
}) {
  // The amount falls back to 0, so that a missing one doesn't leave the unit standing alone. A
  // discount has to be above 0 to be shown: a missing one becomes NaN, which fails the comparison.
  const { createTime, amount, discountAmount, onlineRepayFlag } = entry;
  return (
    <HighlightPressArea
      accessibilityRole="button"
      underlayColor={color.background_page_common}
      onPress={() => onOpen(entry)}
    >
      <View style={styles.line}>
        <View style={styles.texts}>
          {buyerName}
          <Text style={styles.entry}>
            {showShortTime(createTime)}
            {'  还款金额：'}
            <Green>{amount || 0}元</Green>
            {Number(discountAmount) > 0 && `  优惠：${discountAmount}元`}
          </Text>
        </View>
        {isOn(onlineRepayFlag) && (
          <Image
            source={img.onlineRepayFlag}
            accessibilityLabel="远程还款"
            resizeMode="contain"
            style={styles.badge}
          />
        )}
        <Arrow />
      </View>
    </HighlightPressArea>
  );
}

/** What one buyer has repaid; each repayment leads to its page. */
export const RepaidBuyerGroup = memo(function RepaidBuyerGroup({ buyer, onOpen }: Props) {
  // A missing list counts as an empty one, and the group then takes no room in the list.
  const entries = buyer.repayList ?? [];
  const name = <Text style={styles.buyer}>{buyer.buyerName}</Text>;
  if (entries.length === 0) return null;
  // A single repayment has no heading: the name moves into its line, and `buyerRepayAmount` isn't
  // shown.
  if (entries.length === 1) {
    return (
      <View style={styles.group}>
        <EntryLine entry={entries[0]} onOpen={onOpen} buyerName={name} />
      </View>
    );
  }
  // The sum is `buyerRepayAmount` as it was delivered; the lines aren't added up here. A divider
  // stands before each entry but the first, so three entries have two of them. The index serves as
  // key for entries without a uuid.
  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        {name}
        <Text style={styles.sum}>
          共还：<Green>{buyer.buyerRepayAmount || 0}元</Green>
        </Text>
      </View>
      <View style={styles.entries}>
        {entries.map((entry, index) => (
          <Fragment key={entry.uuid ?? index}>
            {index > 0 && <DividerLine />}
            <EntryLine entry={entry} onOpen={onOpen} />
          </Fragment>
        ))}
      </View>
    </View>
  );
});

/**
 * In the heading the name may shrink and the sum may not, so a long name wraps instead of
 * squeezing the amount.
 */
const styles = StyleSheet.create({
  group: { backgroundColor: color.background_white_common },
  heading: {
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(24),
    ...bs.setPaddingBottom(8),
  },
  buyer: { ...f.h3, flexShrink: 1, fontWeight: '700', color: color.text_normal_black },
  sum: { ...f.h2, flexShrink: 0, color: color.text_subtitle },
  green: { color: color.text_green },
  entries: bs.setPaddingLeft(32),
  line: {
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(24),
    gap: bs.setWidth(16).width,
  },
  texts: { flex: 1, gap: bs.setHeight(12).height },
  entry: { ...f.h2, color: color.text_subtitle },
  badge: { ...bs.setWidth(60), ...bs.setHeight(36) },
});
