/*
 * Shows the ticket text, tags, buyer and times of a memo order, next to a button that prints it
 * again. The whole block is one press area: `hasLink` decides both whether the arrow is drawn and
 * whether a press opens the buyer's page. When that page has taken the focus, the header has its
 * parent clear the loaded order. The texts come from helpers that work on `orderDetail`, so they
 * follow the order as it loads.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { memoTags } from '@/common/component/business/orderRows/memoTags';
import { NormalButton } from '@/common/component/button/VRNButton';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { TagText } from '@/common/component/texts/ListTexts';
import { img } from '@/common/resources/images';
import { goBuyerDetail } from '@/common/service/goBuyerDetail';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { MemoDetailData } from '@/core/api/memoApi';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { PrinterType } from '@/printing/PrinterType';
import { startPrint4Memo } from '@/printing/startPrinter';
import type { MemoPage } from './MemoActions';
import { ticketText, timeLines } from './memoTexts';

interface MemoDetailHeaderProps extends MemoPage {
  orderDetail: MemoDetailData;
  /** Who has opened the page. */
  tag?: string;
  /**
   * Called after a press has opened the buyer's page, to empty the memo order held in the store.
   */
  resetOrderDetailData: () => void;
}

/** Whose memo order it is, and how it stands. A press leads to the buyer. */
export function MemoDetailHeader({
  navigation,
  orderDetail,
  tag,
  resetOrderDetailData,
}: MemoDetailHeaderProps) {
  // Checked on the first render only, so the link doesn't come or go while the header stays
  // mounted.
  const [maySeeBuyers] = useState(() => checkPermission(Permission.PERMISSION_BUYER_MANAGER));
  const { orderNo, buyerName, mainBuyerName } = orderDetail;
  // The id may be text or missing. '57' gives 57, while undefined gives NaN and so 0, which here
  // means that there is no buyer to open.
  const buyerUid = Number(orderDetail.buyerUid) || 0;
  // The page of the buyer lies below already when it has opened this one.
  const hasLink = maySeeBuyers && tag !== 'buyerDetail' && buyerUid !== 0;
  // Until the order has its number there is nothing to judge, so no tags are worked out from the
  // empty object.
  const tags = orderNo ? memoTags(orderDetail) : [];

  const goBuyer = () => {
    // The press area stays active without a link, so hiding the arrow alone would not stop a
    // press.
    if (!hasLink) return;
    // A main buyer goes first: with `mainBuyerUid` 12 and `buyerUid` 57 the page of 12 opens, and
    // without a main buyer that of 57.
    goBuyerDetail({ buyerUid: Number(orderDetail.mainBuyerUid) || buyerUid }, { navigation });
    // Of two pages opened at once only the first opens. This one would stay empty.
    if (!navigation.isFocused()) resetOrderDetailData();
  };
  // The event is noted before printing starts, so it counts presses and not finished slips.
  const print = () => {
    umAnalyticOnEvent(umAnalyticEvent.memo_detail__print);
    startPrint4Memo(orderNo ?? '', PrinterType.memoAgain);
  };

  // The print button lies inside the press area but takes its own touches, so printing doesn't
  // open the buyer. Tags and time lines use their text as key, so two equal texts in one list
  // would clash. `clickInterval` drops the second tap of a double tap, which would otherwise print
  // a second slip.
  return (
    <DimPressArea activeOpacity={1} style={styles.block} onPress={goBuyer}>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.ticket}>{ticketText(orderDetail)}</Text>
          {tags.map((one) => (
            <TagText key={String(one.children)} {...one} />
          ))}
        </View>
        <View style={[styles.line, styles.buyer]}>
          <Text style={styles.name}>
            {buyerName}
            {mainBuyerName ? <Text style={styles.mainBuyer}>({mainBuyerName})</Text> : null}
          </Text>
          {hasLink && <Image source={img.iconRightArrowGray} style={styles.arrow} />}
        </View>
        {timeLines(orderDetail).map((text) => (
          <Text key={text} style={styles.grey}>
            {text}
          </Text>
        ))}
      </View>
      <NormalButton
        title="打印"
        theme="borderGreen"
        borderWidth={2}
        clickInterval={SECOND_TAP}
        style={styles.print}
        onPress={print}
      />
    </DimPressArea>
  );
}

/**
 * The `bs` helpers return style objects, so `lineHeight` has to pick out the number with
 * `.height`. `flexShrink` lets a long name wrap and leaves the arrow its room.
 */
const styles = StyleSheet.create({
  block: {
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(24),
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1, ...bs.setMarginRight(24) },
  line: { flexDirection: 'row', alignItems: 'center' },
  ticket: { ...bs.setFont(28), color: color.text_auxiliary },
  buyer: bs.setPaddingVertical(12),
  name: { ...bs.setFont(40), flexShrink: 1, fontWeight: '700', color: color.text_main_color },
  mainBuyer: { ...bs.setFont(28), fontWeight: '400' },
  arrow: { ...bs.setSquareImageStyle(32), ...bs.setMarginLeft(8) },
  grey: { ...bs.setFont(26), lineHeight: bs.setHeight(40).height, color: color.text_auxiliary },
  print: { ...bs.setWidth(176), ...bs.setHeight(64), ...bs.setBorderRadius(8) },
});
