/*
 * Shows discount, payment and what stays owed, and takes the typing of the two amounts. Cells,
 * keyboard and page tell each other over a channel which amount has the focus: `useFocusedField`
 * listens there, `useCloseKeyboard` sends to it. The page calls the first hook and passes its
 * result back in as `field`, because its own layout depends on it as well. Typed text goes to the
 * store through `update`, and the order derived from it returns with a new credit and perhaps a
 * fault.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { listen, sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import {
  KeyType,
  MINI_ORDER_KEYBOARD_TYPE,
  VRNKeyboard,
} from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { AudioOrderInputCell } from '@/common/component/business/lineTable/AudioOrderInputCell';
import { BottomButton } from '@/common/component/button/VRNButton';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useOwnName } from '@/core/navigation/useOwnName';
import { DashedLine } from '../rows/DashedLine';
import { type ChangedOrder, getCreditAmount, getDisableStatus, isAmount } from './ChangedOrder';
import type { NormalOrderState } from './state';

const TAG = MINI_ORDER_KEYBOARD_TYPE;
/**
 * Sent in place of a cell's key to say that none has the focus. It must differ from both keys
 * below.
 */
const NO_FIELD = '-1';
/**
 * These keys name the two cells, both in the focus messages and in the keyboard's list, so they
 * have to stay distinct.
 */
const discountKey = `${TAG}-change-discount`;
const paymentKey = `${TAG}-change-payAmount`;
const HIGHEST_AMOUNT = 99_999_999;

/** Takes the focus from both amounts; the number keyboard goes with it. */
export function useCloseKeyboard(): () => void {
  // Built from the same tag as in `useFocusedField`, so that the message reaches the listener
  // there.
  const keyboard = useOwnName(TAG);
  return () => sendFocus(keyboard, NO_FIELD);
}

/** The amount that is typed. The keyboard is there only as long as one is. */
export function useFocusedField(): string | undefined {
  // Undefined until a cell takes the focus, so the page opens without the keyboard.
  const [field, setField] = useState<string>();
  const keyboard = useOwnName(TAG);
  useEffect(
    () =>
      listen(keyboard, (payload) => {
        // Messages with an `item` say nothing about the focus and are passed over. Of the others,
        // '-1' becomes undefined and a cell's key is kept as it is.
        if (!('item' in payload)) setField(payload.touchLevel === NO_FIELD ? undefined : payload.touchLevel);
      }),
    [keyboard],
  );
  return field;
}

interface AmountCellProps {
  title: string;
  /**
   * Text while it is typed, a number for a repayment that is already recorded.
   */
  value: string | number;
  touchLevel: string;
  isWrong?: boolean;
  /**
   * Greys the cell and disables its input; the message about repayments is meant for this case.
   */
  isLocked?: boolean;
  onChange?: (text: string) => void;
}

const AmountCell = ({ title, value, touchLevel, isWrong, isLocked, onChange }: AmountCellProps) => (
  <View testID={title} style={[styles.cell, isLocked && styles.locked, isWrong && styles.wrongCell]}>
    <Text style={styles.title}>{title}</Text>
    <AudioOrderInputCell
      clickFlag
      value={value}
      maxValue={HIGHEST_AMOUNT}
      textAlign="left"
      textFont={34}
      textBold={700}
      style={styles.input}
      touchLevel={touchLevel}
      keyboradTag={TAG}
      disabled={isLocked}
      disabledMsg="还款不可修改"
      showToast={(text) => Toast.show(text)}
      onChange={onChange}
    />
  </View>
);

interface PaymentPanelProps {
  order: ChangedOrder;
  /**
   * Narrowed to the two typed amounts, so the panel can't touch the buyer or the recorded
   * payments.
   */
  update: (amounts: Partial<Pick<NormalOrderState, 'discountAmount' | 'payAmount'>>) => void;
  confirm: () => void;
  /** The amount that is typed. */
  field: string | undefined;
}

/** What is paid for the order, and what stays owed. */
export function PaymentPanel({ order, update, confirm, field }: PaymentPanelProps) {
  const { discountAmount, payAmount, paymentAmount, hasPayments, lines } = order;
  // Undefined when the amounts are in order. Otherwise it decides three things at once: which cell
  // gets a red border, what message stands below, and that the order can't be confirmed.
  const fault = getDisableStatus(order);
  const closeKeyboard = useCloseKeyboard();
  // Text that `isAmount` refuses is dropped, so the store keeps the last acceptable amount. With
  // recorded payments the second cell shows their sum, is locked, and is left out of the
  // keyboard's list, so the keyboard can't move to it. The amount owed is cut off at zero: a
  // credit of -5 shows as 0, and whether paying too much is a fault is left to `getDisableStatus`.
  // An order without goods can't be confirmed even if its amounts are fine.
  return (
    <View style={styles.panel}>
      <View style={styles.cells}>
        <AmountCell
          title="优惠"
          value={discountAmount}
          touchLevel={discountKey}
          isWrong={fault?.ofDiscount}
          onChange={(text) => isAmount(text) && update({ discountAmount: text })}
        />
        <AmountCell
          title={hasPayments ? '还款' : '实收'}
          value={hasPayments ? paymentAmount : payAmount}
          touchLevel={paymentKey}
          isWrong={fault?.ofPayment}
          isLocked={hasPayments}
          onChange={(text) => isAmount(text) && update({ payAmount: text })}
        />
      </View>
      {fault && (
        <Text style={[styles.message, fault.ofPayment && styles.messageOfPayment]}>{fault.message}</Text>
      )}
      <View style={styles.divider}>
        <DashedLine width={bs.setWidth(694).width} />
      </View>
      <View style={styles.credit}>
        <Text style={styles.creditTitle}>赊欠 </Text>
        <FittingText style={styles.creditAmount}>{String(Math.max(getCreditAmount(order), 0))}</FittingText>
        <BottomButton
          title="确定修改"
          style={styles.button}
          disable={fault !== undefined || lines.length === 0}
          onPress={confirm}
        />
      </View>
      {field !== undefined && (
        <VRNKeyboard
          keyboardType={TAG}
          keyboradTag={TAG}
          defaultTouchLevel={field}
          touchLevelList={hasPayments ? [discountKey] : [discountKey, paymentKey]}
          paddingTop={32}
          onKeyClickListener={({ keyType }) => {
            // Closing goes through the channel too: the message sets `field` to undefined in the
            // page, and that removes the keyboard here.
            if (keyType === KeyType.DEFAULT_SURE) closeKeyboard();
          }}
        />
      )}
    </View>
  );
}

/**
 * Each cell has its border from the start, so a fault changes just the colour and nothing moves.
 */
const styles = StyleSheet.create({
  panel: { backgroundColor: color.background_white_common, boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)' },
  cells: { ...bs.rowSbC, ...bs.setPaddingHorizontal(32), ...bs.setPaddingTop(20) },
  cell: {
    ...bs.rowStartC,
    ...bs.setWidth(338),
    ...bs.setPaddingLeft(16),
    ...bs.setBorderRadius(8),
    ...bs.setBorderWidth(2),
    borderColor: color.border_common,
  },
  locked: { backgroundColor: color.background_page_common },
  wrongCell: { borderColor: color.border_red_warning },
  title: { ...bs.setFont(30), ...bs.setMarginRight(12), flexShrink: 0, color: color.text_subtitle },
  input: { flex: 1 },
  message: {
    ...bs.setFont(26),
    ...bs.setMarginTop(8),
    ...bs.setMarginHorizontal(32),
    color: color.text_red_warning,
  },
  messageOfPayment: { textAlign: 'right' },
  divider: bs.setMarginTop(20),
  credit: { ...bs.rowStartC, ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(16) },
  creditTitle: { ...bs.setFont(30), flexShrink: 0, color: color.text_main_color },
  creditAmount: { flex: 1, ...bs.setFont(40), fontWeight: 'bold', color: color.text_importantAmount },
  button: bs.setWidth(280),
});
