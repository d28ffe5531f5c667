/*
 * Draws an order in short form: the buyer with the amount, one line of goods names with the
 * completion link and the debt, then the remark. The middle line appears only if there is
 * something for it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import { ORDER_TYPE } from '@/core/constants';
import { BuyerLine, OwedText } from './BuyerLine';
import { CompletionLink } from './CompletionLink';
import { getVegetableStr, isAmount } from './orderRowTexts';
import { RemarkLine } from './RemarkLine';

export interface OrderBodyProps {
  model: OrderListItem;
  /** Missing where weights and prices can't be completed. */
  onComplete?: () => void;
  /**
   * Leaves out the remark line, whatever the order holds.
   */
  hideRemark: boolean;
}

/** The order in a few lines. */
export function BasicGoods({ model, onComplete, hideRemark }: OrderBodyProps) {
  const names = getVegetableStr(model.orderItemList);
  // Credit slips don't show their goods names, though names alone still make the row below appear.
  const isCreditSlip = Number(model.orderType) === ORDER_TYPE.whiteOrder;
  // The debt stands in the goods row here, so the buyer line is drawn without showOwed; setting it
  // would show the debt twice.
  return (
    <>
      <BuyerLine model={model} />
      {(names || isAmount(model.creditAmount) || onComplete) && (
        <View style={styles.goods}>
          <View style={styles.start}>
            {names && !isCreditSlip ? (
              <Text numberOfLines={1} style={styles.names}>
                {names}
              </Text>
            ) : null}
            {onComplete && <CompletionLink onPress={onComplete} />}
          </View>
          <OwedText creditAmount={model.creditAmount} />
        </View>
      )}
      {!hideRemark && <RemarkLine model={model} />}
    </>
  );
}

const styles = StyleSheet.create({
  goods: { ...bs.rowSbC, ...bs.setMinHeight(56), ...bs.setPaddingBottom(16) },
  start: { ...bs.rowStartC, flex: 1, ...bs.setMarginRight(16) },
  names: { ...bs.setFont(28), ...bs.setMarginRight(16), flexShrink: 1, color: color.text_auxiliary },
});
