/*
 * Draws the head of a repayment: buyer, amount, time, discount and remark, and on demand who took
 * it and how it was paid. The one piece of state is `isExpand`, which a tap on the upper part
 * flips. Within that part the buyer's name is a press area of its own and leads to the buyer's
 * page. Where `isMini` is true, neither the arrow nor `Particulars` is drawn, whatever the state.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { img } from '@/common/resources/images';
import { goBuyerDetail } from '@/common/service/goBuyerDetail';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { showTime } from '@/core/readTime';
import { configManager, getPayDescWithPayMethod } from '@/login/config/configManager';
import type { RepayEntryType } from './RepayEntryType';
import type { RepaymentDetail } from './repayDetailRequest';

interface Props {
  type?: RepayEntryType;
  navigation: CallerProps['navigation'];
  data: RepaymentDetail;
}

/** Who has taken the repayment, and in what it was paid. */
function Particulars({ createName, createTime, payMethodList }: RepaymentDetail) {
  // Payments of nothing are left out: of 50 and 0, one line remains. An amount given as text is
  // compared as a number, and a missing one drops out.
  const payments = (payMethodList ?? []).filter(({ payAmount }) => Number(payAmount) > 0);
  // The caption on the left needs both name and time, yet each of the two is shown even when the
  // other is missing. `Boolean` keeps an empty text or a 0 from landing directly in the `View`,
  // where React Native allows no bare text. `payType` is the key, so a method should occur once in
  // the list.
  return (
    <View style={styles.particulars}>
      <View style={styles.column}>
        {Boolean(createName && createTime) && <Text style={styles.caption}>操作人/操作时间</Text>}
        {Boolean(createName) && <Text style={styles.small}>{createName}</Text>}
        {Boolean(createTime) && <Text style={styles.small}>{showTime(createTime)}</Text>}
      </View>
      <View style={styles.column}>
        <Text style={styles.caption}>支付方式</Text>
        {payments.map(({ payType, payAmount }) => (
          <Text key={payType} style={styles.small}>
            {getPayDescWithPayMethod(Number(payType))} {payAmount}元
          </Text>
        ))}
      </View>
    </View>
  );
}

/** Whose repayment it is and what it comes to. A tap unfolds the rest. */
export function RepayDetailHeaderView({ type, navigation, data }: Props) {
  // Folded at first, and kept while the view stays mounted, even if it gets other data.
  const [isExpand, setIsExpand] = useState(false);
  const { buyerUid, repayTime, totalRepayAmount, totalDiscount, remark } = data;
  const isMini = configManager.getIsShouJiJiJianBan();
  // With the type 'buyerDetail' the name is plain text without an arrow. Any other type, and a
  // missing one too, makes it a link.
  const opensBuyer = type !== 'buyerDetail';
  // Of the nested press areas the inner one takes a tap on the name, so opening the buyer doesn't
  // unfold the head as well. The toggle works on the previous value, so quick taps each count. An
  // amount that is missing is shown as 0, while a discount has to be above 0 to appear.
  return (
    <View style={styles.head}>
      <DimPressArea activeOpacity={1} onPress={() => setIsExpand((before) => !before)}>
        <View style={styles.line}>
          <DimPressArea
            disabled={!opensBuyer}
            style={styles.buyer}
            onPress={() => goBuyerDetail({ buyerId: buyerUid ?? 0 }, { navigation })}
          >
            <Text style={styles.name}>{data.buyerName}</Text>
            {opensBuyer && <Arrow />}
          </DimPressArea>
          <View style={styles.sum}>
            <Text style={styles.amount}>{totalRepayAmount || 0}</Text>
            {!isMini && (
              <Image
                source={isExpand ? img.topArrowGray : img.bottomArrowGray}
                accessibilityLabel={isExpand ? '收起' : '展开'}
                resizeMode="contain"
                style={styles.fold}
              />
            )}
          </View>
        </View>
        <View style={styles.line}>
          <Text style={styles.time}>{showTime(repayTime)}</Text>
          {Number(totalDiscount) > 0 && <Text style={styles.time}>优惠 {totalDiscount}元</Text>}
        </View>
        {Boolean(remark) && <Text style={styles.remark}>还款备注：{remark}</Text>}
      </DimPressArea>
      {isExpand && !isMini && <Particulars {...data} />}
    </View>
  );
}

/**
 * The buyer's area and the name within it both have to shrink: the text can't become narrower than
 * its parent allows. The sum doesn't shrink, so a long name never cuts into the amount.
 */
const styles = StyleSheet.create({
  head: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(24),
    backgroundColor: color.background_white_common,
  },
  line: { ...bs.rowSbC, gap: bs.setWidth(24).width },
  buyer: { ...bs.rowStartC, flexShrink: 1, minHeight: bs.setHeight(72).height },
  name: { ...f.h8, flexShrink: 1, fontWeight: '700', color: color.text_normal_black },
  sum: { ...bs.rowEndC, flexShrink: 0, gap: bs.setWidth(12).width },
  amount: { ...f.h8, fontWeight: '700', color: color.text_green },
  fold: bs.setSquareImageStyle(32),
  time: { ...f.h2, color: color.listThreeLevelTextGrayColor },
  remark: { ...f.h2, ...bs.setMarginTop(12), color: color.text_subtitle },
  particulars: {
    ...bs.setMarginTop(24),
    ...bs.setPaddingTop(24),
    ...bs.setBorderTopWidth(1.5),
    flexDirection: 'row',
    gap: bs.setWidth(32).width,
    borderColor: color.border_common,
  },
  column: { flex: 1, gap: bs.setHeight(8).height },
  caption: { ...f.h1, color: color.listThreeLevelTextGrayColor },
  small: { ...f.h1, color: color.text_normal_black },
});
