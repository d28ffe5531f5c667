/*
 * Builds the top line of an order row: ticket text, tags, time and an optional status stamp. Memo
 * orders and normal orders part ways here: a memo order gets the tags of `memoTags` and no stamp,
 * a normal one may get the shared tag and the stamp. Flags and types are turned into numbers
 * before they are compared, so "2" and 2 mean the same.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { TagText, type TagTextProps } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import { ORDER_TYPE } from '@/core/constants';
import { fixedZeroTo4Bit, getOrderStatusLabelWithStatusWatermark } from '@/core/orderDisplay';
import { showTime } from '@/core/readTime';
import { memoTags } from './memoTags';

interface OrderRowHeaderProps {
  model: OrderListItem;
  isMemo: boolean;
  isShared: boolean;
  showOrderStatus: boolean;
}

const CHANGED = 2;

function ticketText({ orderType, todayNo }: OrderListItem, isMemo: boolean): string {
  if (Number(orderType) === ORDER_TYPE.whiteOrder) return '历史赊欠';
  // A number that is missing, zero or not numeric leaves the place after the label empty; 7
  // becomes 0007.
  return `${isMemo ? '码单' : '票'}号 ${Number(todayNo) ? fixedZeroTo4Bit(todayNo, 4) : ''}`;
}

/**
 * The header uses the tag texts as React keys, so no two tags of one row may have the same text.
 */
function tagsOf({ model, isMemo, isShared }: OrderRowHeaderProps): TagTextProps[] {
  const tags: TagTextProps[] = [];
  if (!isMemo && isShared) {
    tags.push({
      children: '已分享',
      backgroundColor: color.background_green_light,
      fontColor: color.text_green,
    });
  }
  if (Number(model.changeFlag) === CHANGED) {
    tags.push({ children: '已修改', backgroundColor: color.background_disabled });
  }
  return isMemo ? [...tags, ...memoTags(model)] : tags;
}

/** Ticket, tags and time of an order, and at its end the stamp that tells how it stands. */
export function OrderRowHeader(props: OrderRowHeaderProps) {
  const { model, isMemo, showOrderStatus } = props;
  // Without a stamp the time moves to the end of the line and takes over the right padding, which
  // a stamp does without.
  const stamp =
    !isMemo && showOrderStatus
      ? getOrderStatusLabelWithStatusWatermark(Number(model.statusWatermark))
      : undefined;
  return (
    <View style={styles.line}>
      <Text style={styles.ticket}>{ticketText(model, isMemo)}</Text>
      {tagsOf(props).map((tag) => (
        <TagText key={String(tag.children)} {...tag} />
      ))}
      <Text numberOfLines={1} style={[styles.time, !stamp && styles.end]}>
        {showTime(model.createTime)}
      </Text>
      {stamp && <Image source={stamp} resizeMode="contain" style={styles.stamp} />}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { ...bs.rowStartC, ...bs.setHeight(64) },
  ticket: { ...bs.setFont(24), color: color.text_auxiliary, flexShrink: 0 },
  time: {
    ...bs.setFont(24),
    ...bs.setMarginLeft(8),
    flex: 1,
    textAlign: 'right',
    color: color.listThreeLevelTextGrayColor,
  },
  end: bs.setPaddingRight(32),
  stamp: { ...bs.setRectangleImageStyle(104, 48), ...bs.setMarginLeft(8) },
});
