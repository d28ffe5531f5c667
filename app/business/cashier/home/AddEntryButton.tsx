/*
 * Draws a strip with at most one button, for a new batch or for new goods. The way the stall sells
 * decides which of the two is possible; then the permission and, for batches, the state of the
 * shop decide whether it shows. A tap only calls the parent's callback.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import { isSaleManageBatch } from '@/core/saleType';
import { useAppSelector } from '@/core/store/hooks';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';

interface AddEntryButtonProps {
  addBatchClick: () => void;
  addGoodClick: () => void;
}

/** The strip under the column. A stall adds either goods or batches there. */
export function AddEntryButton({ addBatchClick, addGoodClick }: AddEntryButtonProps) {
  // An order number hides the batch button unless isEditMemo is set; a return hides it in either
  // case. The goods button ignores this value.
  const hidesBatches = useAppSelector(
    ({ shop: { orderNo, isEditMemo, cashType } }) =>
      Boolean(orderNo && !isEditMemo) || cashType === CashType.returnGood,
  );
  // Read once when the strip is mounted: a setting that changes later doesn't switch the button
  // until then.
  const [sellsByBatch] = useState(
    () => isSaleManageBatch() && !UserInfoManager.getInstance().getShouJiJiJianBanVersion(),
  );
  const button = sellsByBatch
    ? !hidesBatches &&
      checkPermission(Permission.PERMISSION_BATCHMANGEMENT_ADD) && { title: '新增批次', press: addBatchClick }
    : checkPermission(Permission.PERMISSION_GOODS_ADD) && { title: '新增货品', press: addGoodClick };
  // Without a button the strip still takes its height, so the list above it doesn't grow.
  return (
    <View style={styles.strip}>
      {button && (
        <DimPressArea accessibilityRole="button" style={styles.button} onPress={button.press}>
          <Text style={styles.label}>{button.title}</Text>
        </DimPressArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { ...bs.setHeight(112), ...bs.rowCenterC },
  button: {
    ...bs.setWidth(144),
    ...bs.setHeight(72),
    ...bs.setBorderRadius(8),
    ...bs.rowCenterC,
    backgroundColor: color.text_white,
  },
  label: { ...bs.setFont(28), fontWeight: '600', color: color.text_green },
});
