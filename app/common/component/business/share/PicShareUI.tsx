/*
 * Lays out the success panel of the result cards and puts guards in front of their actions. A tap
 * on any button first passes `whenSettled`; sharing and printing also have a click interval, so
 * that a double tap acts once. Sharing copies the buyer's name and then goes through
 * `checkStallNameShare`, which calls `wxShare` at once or after the stall has been named. Which
 * buttons appear depends on the props and on the configuration read while rendering.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { BottomButton } from '@/common/component/button/VRNButton';
import { useIsSettled } from '@/common/component/press/useIsSettled';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { TemporaryBuyerName } from '@/core/constants';
import type { AppDispatch } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { clipboard } from '@/platform/clipboard';
import { checkStallNameShare } from './checkStallNameShare';
import type { Amount } from './PicShareParams';

interface PicShareUIProps {
  title: string;
  /** In front of "金额：". */
  amountTitle: string;
  continueTitle: string;
  orderSaleAmount?: Amount | null;
  discountAmount?: Amount;
  buyerName?: string;
  /** Without it there is no button for it. */
  printOrder?: () => void;
  wxShare: () => void;
  /** With it, a stall without a name is asked for one before it shares. */
  dispatch?: AppDispatch;
}

/** Milliseconds in which a second tap doesn't share or print again. */
const GUARD = 1000;

/** The panel of all result cards: what has come about, and what can be done with it. */
export function PicShareUI({
  title,
  amountTitle,
  continueTitle,
  orderSaleAmount,
  discountAmount,
  buyerName = '',
  printOrder,
  wxShare,
  dispatch,
}: PicShareUIProps) {
  const isMinimal = configManager.getIsShouJiJiJianBan();
  // The card appears where the next sale may have begun already.
  const isSettled = useIsSettled();
  // Returns a handler that asks `isSettled` at the tap and not while rendering. A tap that comes
  // too early is dropped, not made up for later.
  const whenSettled = (act: () => void) => () => {
    if (isSettled()) act();
  };
  // An empty name and TemporaryBuyerName leave the clipboard as it is. The copy is made before the
  // stall's name is checked, so it stays even if the person then cancels the form.
  const share = () => {
    // At hand for the search for the chat.
    if (buyerName && buyerName !== TemporaryBuyerName) clipboard.setText(buyerName);
    checkStallNameShare(dispatch, wxShare);
  };
  // The discount goes through Number as it may be text: "0.00" becomes 0 and hides the row, "3"
  // shows it, and a missing one becomes NaN, which hides it too. Without the print button the
  // other one fills the whole row, since both have flex 1.
  return (
    <View style={styles.card}>
      <Image source={img.orderSuccessIcon} style={styles.success} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <AmountRow label={`${amountTitle}金额：`} amount={orderSaleAmount ?? 0} />
      {Boolean(Number(discountAmount)) && <AmountRow label="优惠金额：" amount={discountAmount} />}
      {(configManager.getOrderSharePic() || isMinimal) && (
        <BottomButton
          title="微信分享"
          icon={img.goShareIcon}
          clickInterval={GUARD}
          viewStyle={styles.row}
          onPress={whenSettled(share)}
        />
      )}
      <View style={[styles.row, styles.buttons]}>
        {printOrder && !isMinimal && (
          <BottomButton
            title="打印"
            theme="borderGreen"
            borderWidth={2}
            icon={img.icon_printer_green}
            clickInterval={GUARD}
            viewStyle={styles.half}
            onPress={whenSettled(printOrder)}
          />
        )}
        <BottomButton title={continueTitle} viewStyle={styles.half} onPress={whenSettled(Modal.hidden)} />
      </View>
    </View>
  );
}

/**
 * Puts the amount into the text as it comes, so a caller has to replace a missing one first, as
 * `orderSaleAmount ?? 0` does.
 */
const AmountRow = ({ label, amount }: { label: string; amount?: Amount }) => (
  <View style={styles.amountRow}>
    <Text style={styles.label}>{label}</Text>
    <FittingText style={styles.amount}>{`${amount}元`}</FittingText>
  </View>
);

/**
 * `gap` takes a bare number and not a style object, hence 24 times the width of one design unit.
 */
const styles = StyleSheet.create({
  card: { ...bs.setPadding(32), ...bs.setPaddingTop(40), width: '100%' },
  success: { ...bs.setSquareImageStyle(128), alignSelf: 'center' },
  title: {
    ...bs.setFont(40),
    ...bs.setMarginTop(16),
    ...bs.setMarginBottom(24),
    fontWeight: 'bold',
    textAlign: 'center',
    color: color.text_main_title,
  },
  amountRow: { ...bs.rowSbC, ...bs.setHeight(64) },
  label: { ...bs.setFont(32), color: color.text_subtitle },
  amount: {
    ...bs.setFont(36),
    ...bs.setMarginLeft(24),
    flexShrink: 1,
    fontWeight: 'bold',
    color: color.text_main_title,
  },
  row: bs.setMarginTop(24),
  buttons: { flexDirection: 'row', gap: 24 * bs.setWidth(1).width },
  half: { flex: 1 },
});
