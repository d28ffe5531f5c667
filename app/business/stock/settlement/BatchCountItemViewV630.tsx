/*
 * Draws one row of the settlement list with the batch's name, its state and a time. The state is
 * worked out first, from two codes of the reply, and then decides the label, the dot's colour, the
 * time that fits and the flag given to `onPress`. The row keeps nothing between renders.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Item } from '@/common/component/rows/Item';
import { TimeText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { readStamp } from '@/core/readTime';
import { isSameKey } from '@/login/config/roleGroup';
import { batchName } from '../batches/batchName';
import type { BatchSettlementRow } from '../requests';

/**
 * `State` is made of these keys, so a further state also needs its time in `timeOf` and a case in
 * `stateOf`.
 */
const states = {
  settled: { label: '已结完', dot: color.background_green_common },
  onSale: { label: '在售', dot: '#158FEE' },
  soldOut: { label: '售罄', dot: color.text_red_warning },
};

type State = keyof typeof states;

/** Replies hold these codes as texts or numbers. */
const stateOf = ({ settlementStatus, salesStatus }: BatchSettlementRow): State => {
  // Settlement is looked at first and wins over the sale status: codes '1' and '0' together give
  // 'settled', not 'soldOut'.
  if (isSameKey(settlementStatus, 1)) return 'settled';
  // 'onSale' is the fallback for whatever doesn't match 0.
  return isSameKey(salesStatus, 0) ? 'soldOut' : 'onSale';
};

const timeOf = ({ settleTime, createTime, sellOutTime }: BatchSettlementRow, state: State) =>
  ({ settled: settleTime, onSale: createTime, soldOut: sellOutTime })[state];

interface BatchCountItemViewV630Props {
  batch: BatchSettlementRow;
  /** Among batches of all states the time is when each came in. */
  isAmongAll: boolean;
  /**
   * `isSettled` comes from the state that the row shows, so the receiver needn't read the codes
   * again.
   */
  onPress: (batch: BatchSettlementRow, isSettled: boolean) => void;
}

export function BatchCountItemViewV630({ batch, isAmongAll, onPress }: BatchCountItemViewV630Props) {
  const state = stateOf(batch);
  const { label, dot } = states[state];
  // A time that reads as 0 is passed on as null, so it isn't taken for a real moment. The small
  // dot after the name needs both `stockFlag` and the state 'onSale'; sold out and settled batches
  // don't get it.
  return (
    <Item
      arrow
      subTitle={
        <TimeText
          time={readStamp(isAmongAll ? batch.createTime : timeOf(batch, state)) || null}
          style={styles.time}
        />
      }
      extra={
        <View style={styles.state}>
          <View style={[styles.stateDot, { backgroundColor: dot }]} />
          <Text style={styles.label}>{label}</Text>
        </View>
      }
      onClick={() => onPress(batch, state === 'settled')}
    >
      <View style={styles.title}>
        <Text style={styles.name}>{batchName(batch, '  ')}</Text>
        {batch.stockFlag && state === 'onSale' && <View style={styles.noStock} />}
      </View>
    </Item>
  );
}

/**
 * Both dots are round because their radius of 6 is half of their side of 12.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { ...f.hb3, flexShrink: 1, fontWeight: 'bold', color: color.text_main_color },
  noStock: {
    ...bs.setSquareImageStyle(12),
    ...bs.setBorderRadius(6),
    ...bs.setMarginLeft(12),
    backgroundColor: color.text_importantAmount,
  },
  time: bs.setMarginTop(16),
  state: { flexDirection: 'row', alignItems: 'center', ...bs.setMarginRight(8) },
  stateDot: { ...bs.setSquareImageStyle(12), ...bs.setBorderRadius(6), ...bs.setMarginRight(12) },
  label: { ...f.h2, color: color.text_subtitle },
});
