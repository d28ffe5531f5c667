/*
 * Draws an order in full: buyer, remark, goods table and, if the caller can complete the order,
 * the link for that at the end.
 */
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import type { OrderBodyProps } from './BasicGoods';
import { BuyerLine } from './BuyerLine';
import { CompletionLink } from './CompletionLink';
import { OrderGoodsTable } from './OrderGoodsTable';
import { RemarkLine } from './RemarkLine';

/** The order with its goods lines. */
export function DetailGoods({ model, onComplete }: Omit<OrderBodyProps, 'hideRemark'>) {
  // The debt goes under the amount, as there is no goods row to hold it.
  return (
    <>
      <BuyerLine model={model} showOwed />
      <RemarkLine model={model} />
      <OrderGoodsTable model={model} />
      {onComplete && (
        <View style={styles.link}>
          <CompletionLink onPress={onComplete} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ link: { ...bs.rowEndC, ...bs.setPaddingVertical(16) } });
