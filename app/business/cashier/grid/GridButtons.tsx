/*
 * Shows up to two buttons that open other pages, or nothing at all. The state of the open cart
 * decides first whether they are offered; only then do permissions, configuration and
 * canCollectBaskets decide on each button. The store is followed, but the permissions and the
 * configuration are merely read during a render, so a change in them shows with the next one.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { ROUTE_NAME } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { canCollectBaskets } from '../checkout/canCollectBaskets';

/** The ways to the memo orders and to the collection of baskets, beside the search field. */
export function GridButtons() {
  const navigation = useNavigation<PageNavigation>();
  // A return hides the buttons. While a memo order is edited they need a page count of exactly 1;
  // any other cart must have no order number yet. The count isn't in the store, so a change of
  // pages alone doesn't run this again.
  const isOffered = useAppSelector(({ shop: { orderNo, isEditMemo, cashType } }) => {
    if (cashType === CashType.returnGood) return false;
    return isEditMemo ? navigatorTool.currentNavPageCount() === 1 : !orderNo;
  });
  if (!isOffered) return null;
  const hasMemoOrders =
    checkPermission(Permission.PERMISSION_MEMO_LIST) && configManager.getEnableCreateMemo();
  // Called on each press, so that the shared navigatorTool gets this screen's navigation right
  // before it pushes.
  const tool = () => navigatorTool.setProps({ navigation });
  return (
    <>
      {hasMemoOrders && (
        <GridButton title="码单" onPress={() => tool().push('OrderManage', { tabIndex: 0 })} />
      )}
      {canCollectBaskets() && (
        <GridButton title="收筐" onPress={() => tool().push(ROUTE_NAME.ReturnBasket, { from: 'CashHome' })} />
      )}
    </>
  );
}

/**
 * May stand below its use, since GridButtons reads it only when it renders, after the module has
 * been evaluated.
 */
const GridButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <DimPressArea accessibilityRole="button" style={styles.button} onPress={onPress}>
    <Text style={styles.label}>{title}</Text>
  </DimPressArea>
);

const styles = StyleSheet.create({
  button: {
    ...bs.setWidth(128),
    ...bs.setHeight(80),
    ...bs.setMarginLeft(8),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    ...bs.rowCenterC,
    borderColor: color.background_green_common,
    backgroundColor: color.text_white,
  },
  label: { ...bs.setFont(30), fontWeight: '500', color: color.text_green },
});
