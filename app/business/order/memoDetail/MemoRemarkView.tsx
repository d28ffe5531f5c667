/*
 * Holds the text style for remarks and a block that shows the remark of one type of order only.
 * `MemoRemarkImages` uses the same `RemarkText`, so a change to its style shows in both places.
 */
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { MemoDetailData } from '@/core/api/memoApi';
import { ORDER_TYPE } from '@/core/constants';
import { MemoBlock } from './MemoBlock';

export const RemarkText = ({ children }: { children: string }) => (
  <Text style={styles.remark}>{children}</Text>
);

/** The remark of a credit slip. */
export function MemoRemarkView({ orderDetail: { remark, orderType } }: { orderDetail: MemoDetailData }) {
  // The type is converted first, as a strict comparison would miss a number held as text.
  if (!remark || Number(orderType) !== ORDER_TYPE.whiteOrder) return null;
  return (
    <MemoBlock title="备注">
      <RemarkText>{remark}</RemarkText>
    </MemoBlock>
  );
}

/**
 * A line height of 42 on a font of 28 gives one and a half times the letter size.
 */
const styles = StyleSheet.create({
  remark: {
    ...bs.setFont(28),
    ...bs.setMarginTop(16),
    lineHeight: bs.setHeight(42).height,
    color: color.text_auxiliary,
  },
});
