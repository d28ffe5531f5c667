/*
 * Composes the picture that goes out with a shared bill. The props say whose bill it is and what
 * it covers; the config decides whether the sum is shown and whether a tip about online repayment
 * is added. `ShareCard` is the frame, and its content is either the sum with its period or a plain
 * picture.
 */
import { StyleSheet } from 'react-native';
import { DrawnImage } from '@/common/component/display/drawPicture';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { billPeriod } from './billPeriod';
import { CardFigures, CardText, ShareCard } from './ShareCard';

export interface BillShareCardProps {
  buyerName: string;
  amount?: Operand;
  /** Without it the bill begins with the stall. */
  startDate?: Maybe<Id>;
  /**
   * Without it the period is the start day alone, such as 2026.03.05.
   */
  endDate?: Maybe<Id>;
  /** The bill holds chosen orders, `count` of them. */
  selectOrder?: boolean;
  /**
   * Read only together with `selectOrder`.
   */
  count?: number;
}

const GREEN = '#00B578';

/** The card of a shared bill, to be drawn by `drawPicture`. */
export function BillShareCard({
  buyerName,
  amount = 0,
  startDate,
  endDate,
  selectOrder = false,
  count = 0,
}: BillShareCardProps) {
  // A stall that hides amounts loses the sum, the period and the mark: the card then shows a
  // picture in their place.
  const hidesAmount = configManager.getCustomOrderShareNoAmount();
  const hasTip = configManager.getOnlineRepay();
  // Two chosen orders give '2单'. A `count` without `selectOrder` is ignored, and the mark says
  // '全部'.
  const whole = selectOrder ? `${count}单` : '全部';
  // `||` and not `??`: an empty text or 0 is no start date either, and falls back to the creation
  // time.
  const period = billPeriod(startDate || UserInfoManager.getInstance().getCreateTime(), endDate);
  return (
    <ShareCard
      lineColors={['#46FFC1', '#4CC8FF']}
      color={GREEN}
      icon={img.creditBillBg}
      buyerName={buyerName}
      mark={hidesAmount ? undefined : whole}
      buttonTitle="查看最新明细"
      tip={hasTip && <RepaymentTip />}
    >
      {hidesAmount ? (
        <DrawnImage source={img.billPng} style={[styles.bill, !hasTip && styles.lowBill]} />
      ) : (
        <CardFigures amount={amount} color={GREEN} period={period} />
      )}
    </ShareCard>
  );
}

/** The pay method of stalls whose buyers get a red envelope for their first repayment online. */
const WITH_ENVELOPE = 3;

function RepaymentTip() {
  // The setting may be text or missing altogether. '3' becomes 3 and matches; `undefined` becomes
  // NaN, which equals nothing, so the plain tip is shown.
  const hasEnvelope = Number(configManager.getAllConfig().config?.onlineRepayPayMethod) === WITH_ENVELOPE;
  const tip = hasEnvelope ? '线上还款升级，首次还款领红包' : '可直接在账单内操作还款啦';
  return (
    <>
      <CardText style={styles.tip}>{tip}</CardText>
      {hasEnvelope && <DrawnImage source={img.redEnvelope} style={styles.envelope} />}
    </>
  );
}

/**
 * Without a tip the picture moves down by 20, as there is less on the card to balance it.
 */
const styles = StyleSheet.create({
  bill: { ...bs.setWidth(438), ...bs.setHeight(115) },
  lowBill: bs.setMarginTop(20),
  tip: { ...bs.setFont(24), fontWeight: 'bold', color: '#FF7E19' },
  envelope: { ...bs.setSquareImageStyle(30), ...bs.setMarginLeft(8) },
});
