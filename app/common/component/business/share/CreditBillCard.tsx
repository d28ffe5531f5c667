/*
 * Lays out the picture of a credit bill: a gradient band, the buyer, the amount, the time and a
 * painted button without a handler. It keeps no state, so what it shows follows from the props
 * that HistortCreditShare passes when it gives the element to `drawPicture`. Buyer, amount and
 * time flow from the top down, while band and button are pinned to the card's edges.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { DrawnImage } from '@/common/component/display/drawPicture';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import type { Operand } from '@/core/num';

interface CreditBillCardProps {
  buyerName?: string;
  orderSaleAmount?: Operand;
  /** In milliseconds. */
  orderCreateTime?: number;
}

/**
 * In fractions of the band's size: both points lie at half its height, so the colours run level
 * from left to right.
 */
const left = { x: 0, y: 0.5 };
const right = { x: 1, y: 0.5 };

/**
 * The picture that a shared credit bill has in the chat, to be drawn by `drawPicture`. It is the same on every phone:
 * its sizes are points, and its texts don't follow the system's text size.
 */
export function CreditBillCard({ buyerName, orderSaleAmount = 0, orderCreateTime }: CreditBillCardProps) {
  // The time starts at 40 + 48 + 40 + 84 + 4 = 216 and the button at 400 - 32 - 80 = 288. The
  // button is out of the flow, so taller texts would run under it. Without a time dayjs takes the
  // present moment.
  return (
    <View style={styles.card}>
      <LinearGradient colors={['#6044FF', '#4CC8FF']} start={left} end={right} style={styles.band} />
      <View style={styles.buyer}>
        <DrawnImage source={img.creditBillBg2} style={styles.icon} />
        <FittingText allowFontScaling={false} style={styles.name}>
          {buyerName}
        </FittingText>
      </View>
      <FittingText allowFontScaling={false} style={styles.amount}>
        {orderSaleAmount}
        <Text style={styles.unit}>元</Text>
      </FittingText>
      <Text allowFontScaling={false} style={styles.time}>
        {dayjs(orderCreateTime).format('YYYY.MM.DD HH:mm')}
      </Text>
      <View style={styles.button}>
        <Text allowFontScaling={false} style={styles.buttonText}>
          查看订单
        </Text>
      </View>
    </View>
  );
}

const BLUE = '#3662EC';

/**
 * The button's 436 are the card's 500 less 32 on either side, so it ends level with the padding.
 */
const styles = StyleSheet.create({
  card: { width: 500, height: 400, paddingHorizontal: 32, backgroundColor: '#FFFFFF' },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 8 },
  buyer: { flexDirection: 'row', alignItems: 'center', height: 48, marginTop: 40 },
  icon: { width: 48, height: 42, marginRight: 16 },
  name: { flexShrink: 1, fontSize: 28, fontWeight: 'bold', color: '#181818' },
  amount: { marginTop: 40, fontSize: 72, lineHeight: 84, fontWeight: 'bold', color: BLUE },
  unit: { fontSize: 32 },
  time: { marginTop: 4, fontSize: 28, fontWeight: 'bold', color: '#181818' },
  button: {
    position: 'absolute',
    bottom: 32,
    left: 32,
    width: 436,
    height: 80,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BLUE,
  },
  buttonText: { fontSize: 24, fontWeight: 'bold', color: '#FFFFFF' },
});
