import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { captureView } from '../../../../platform/captureView';
import { BILL_CARD_SIZE, CreditBillCard, type CreditBillCardProps } from './CreditBillCard';

/** A bill's card that nobody sees, to be drawn somewhere on the screen that shares its picture. */
export function useBillPicture(bill: CreditBillCardProps) {
  const frame = useRef<View>(null);
  const hiddenCard = (
    <View ref={frame} collapsable={false} aria-hidden pointerEvents="none" style={styles.frame}>
      <CreditBillCard {...bill} />
    </View>
  );
  return { hiddenCard, capture: () => captureView(frame, { format: 'png', quality: 0.9 }) };
}

const styles = StyleSheet.create({
  frame: { ...BILL_CARD_SIZE, position: 'absolute', top: -1000, right: -1000 },
});
