/*
 * Draws one line of text with the cost price of returned goods and its unit, or nothing when one
 * of its three conditions fails.
 */
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ReturnCost } from '@/core/api/cashierApi';
import { STALL_SALE_METHOD } from '@/core/enums';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { EnteredGoods } from '../cart/goodsInputItems';
import { returnCostUnit } from './ReturnCostUnit';

/** What returned goods of the stall's own had cost, for those who may know it. */
export function ReturnCostLine({ goods, cost }: { goods: EnteredGoods; cost: ReturnCost }) {
  const { costUnitPrice, purchaseUnitType, unitKey, unitList } = cost;
  // An absent cost becomes -1 and hides the line, while a cost of 0 is a real one and shows. Text
  // that is no number gives NaN, which fails the comparison as well.
  const isShown =
    Number(costUnitPrice ?? -1) >= 0 &&
    goods.saleType === STALL_SALE_METHOD.self_support &&
    checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS);
  if (!isShown) return null;
  const { packKind, numberUnit } = goods;
  // With fixed packs purchaseUnitType picks the unit: a cost of 33.6 with type 0 and the
  // numberUnit 箱 reads "33.6元/箱", and type 2 would put the weight unit there.
  const unit = returnCostUnit({ packKind, numberUnit, unitType: purchaseUnitType, unitKey, unitList });
  return (
    <Text numberOfLines={1} style={styles.label}>
      上次入库成本单价
      <Text style={styles.value}>{`  ${costUnitPrice}${unit}`}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, ...bs.setFont(28), ...bs.setMarginLeft(32), color: color.text_auxiliary },
  value: { ...bs.setFont(32), fontWeight: '700', color: color.text_main_color },
});
