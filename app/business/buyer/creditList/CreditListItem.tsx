import { memo, useCallback } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { NormalButton, type VRNButtonProps } from '@/common/component/button/VRNButton';
import { type PressGuard, useRowGuard } from '@/common/component/press/useRowGuard';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { num, type Operand } from '@/core/num';
import { timeFormat } from '@/core/timeFormat';
import { useLatest } from '@/core/useLatest';
import type { CreditRow } from './creditFilter';
import { DebtorFrame, debtorStyles } from './DebtorFrame';

interface TagProps {
  text: string;
  isOrange?: boolean;
}

const Tag = ({ text, isOrange }: TagProps) => (
  <Text style={[styles.tag, isOrange && styles.orangeTag]}>{text}</Text>
);

interface AmountProps {
  title: string;
  amount: Operand;
  tint: ColorValue;
}

const Amount = ({ title, amount, tint }: AmountProps) => (
  <View style={styles.amountBox}>
    <Text style={styles.note}>{title}</Text>
    <Text style={[styles.amount, { color: tint }]}>{num.removeZero(amount || 0)}</Text>
  </View>
);

const describeAge = (time: CreditRow['firstCreditTime']) =>
  time ? `${timeFormat.handleTimeNoHourBySpacer(time)} ${timeFormat.getHowManyDayFromNow(time)}天` : '-天';

const looks = {
  share: {
    title: '分享',
    theme: 'green',
    icon: img.share_icon_white,
    iconType: 'custom',
    imageSize: { width: 28, height: 28 },
    space: 8,
  },
  shareAgain: {
    title: '今日已分享',
    titleColor: color.text_green,
    backgroundColor: color.packTypeAreaBackgroundLightGreenColor,
    font: { ...bs.setFont(26), fontWeight: 'normal' },
  },
  delegate: {
    title: '委托催款',
    titleColor: color.text_white,
    backgroundColor: color.tipTextOrangeColor,
  },
} satisfies Record<string, VRNButtonProps>;

interface ActionButtonProps {
  action: keyof typeof looks;
  guard: PressGuard;
  onPress: () => void;
}

const ActionButton = memo(({ action, guard, onPress }: ActionButtonProps) => (
  <NormalButton
    guard={guard}
    font={debtorStyles.buttonText}
    {...looks[action]}
    style={debtorStyles.button}
    onPress={onPress}
  />
));

interface CreditListItemProps {
  buyer: CreditRow;
  /** Collectors take these debts on: the button hands one over to them instead of sharing the bill. */
  filterDelegable: boolean;
  /** Missing for those who may not see buyers. */
  onItemClick?: (buyer: CreditRow) => void;
  onShare: (buyer: CreditRow) => void;
  onDelegate: (buyer: CreditRow) => void;
}

/** A buyer who owes the stall something, and what can be done about it. */
export const CreditListItem = memo(function CreditListItem(props: CreditListItemProps) {
  const { buyer, filterDelegable, onItemClick } = props;
  const { buyerName, overdueTime, todayCreditAmount } = buyer;
  // While a search writes other buyers into the row, its button stays as it is.
  const latest = useLatest(props);
  const act = useCallback(() => {
    const { buyer: own, filterDelegable: delegates, onShare, onDelegate } = latest.current;
    (delegates ? onDelegate : onShare)(own);
  }, []);
  const guard = useRowGuard(buyer.buyerId);
  const shareAction = buyer.sharedFlag ? 'shareAgain' : 'share';
  return (
    <DebtorFrame
      guard={guard}
      onPress={onItemClick && (() => onItemClick(buyer))}
      button={
        <ActionButton action={filterDelegable ? 'delegate' : shareAction} guard={guard} onPress={act} />
      }
    >
      <View style={styles.nameLine}>
        <Text style={debtorStyles.name}>{buyerName}</Text>
        {buyer.overCreditFlag && <Tag text="超额" />}
        {Boolean(overdueTime) && <Tag text={`逾期${overdueTime}天`} />}
        {buyer.delegable && <Tag text="催" isOrange />}
      </View>
      <Text style={styles.note}>最长赊欠：{describeAge(buyer.firstCreditTime)}</Text>
      <View style={styles.amounts}>
        <Amount title="总赊欠" amount={buyer.creditAmount} tint={color.text_importantAmount} />
        {!num.lessOrEqualZero(todayCreditAmount) && (
          <Amount title="今日赊欠" amount={todayCreditAmount} tint={color.text_red_warning} />
        )}
      </View>
    </DebtorFrame>
  );
});

const styles = StyleSheet.create({
  nameLine: { ...bs.rowStartC, flexWrap: 'wrap', columnGap: bs.setWidth(12).width },
  tag: {
    ...bs.setFont(22),
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(4),
    ...bs.setBorderRadius(4),
    overflow: 'hidden',
    color: color.text_red_warning,
    backgroundColor: '#FFECEC',
  },
  orangeTag: { color: color.tipTextOrangeColor, backgroundColor: color.background_refound },
  note: { ...bs.setFont(26), ...bs.setMarginTop(8), color: color.listThreeLevelTextGrayColor },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: bs.setWidth(24).width },
  amountBox: { ...bs.setMinWidth(176), ...bs.setMarginTop(8) },
  amount: { ...bs.setFont(34), ...bs.setMarginTop(4), fontWeight: 'bold' },
});
