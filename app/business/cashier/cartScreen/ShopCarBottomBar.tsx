import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { CartMode } from './cartMode';
import { ShopCarBottomButton } from './ShopCarBottomButton';

export interface ShopCarBottomBarProps {
  mode: CartMode;
  isEmpty: boolean;
  orderCreate: () => void;
  memoCreate: () => void;
}

/** The ways to submit the cart. */
export function ShopCarBottomBar({ mode, isEmpty, orderCreate, memoCreate }: ShopCarBottomBarProps) {
  const isReturn = mode === 'return' && !configManager.getIsShouJiJiJianBan();
  const canOrder = !isReturn && checkPermission(Permission.PERMISSION_CREATE_ORDER);
  const canOpenMemo =
    (mode === 'sale' || mode === 'memoEdit') &&
    checkPermission(Permission.PERMISSION_OPEN_MEMO) &&
    configManager.getEnableCreateMemo();
  return (
    <View style={styles.bar}>
      {canOpenMemo && (
        <ShopCarBottomButton
          text="开码单"
          backgroundColor={color.background_orange}
          disabled={isEmpty}
          onClick={memoCreate}
        />
      )}
      {canOrder && <ShopCarBottomButton text="下单" disabled={isEmpty} onClick={orderCreate} />}
      {isReturn && (
        <ShopCarBottomButton
          text="退货"
          textStyle={styles.dark}
          backgroundColor={color.background_white_common}
          disabled={isEmpty}
          onClick={orderCreate}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(136),
    ...bs.rowCenterC,
    ...bs.setPaddingHorizontal(32),
    gap: bs.setWidth(16).width,
    backgroundColor: color.background_white_common,
  },
  dark: { color: '#000000' },
});
