/*
 * Draws the bar of actions for a memo order: a menu, a button to take the order and one to cash
 * it. Permissions and settings are read once, when the bar mounts, and decide what is offered.
 * Presses go to a single `MemoActions`, which gets the order number and, for completing and
 * cashing, the loaded order too. Nothing is drawn until that number is there.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import type { PopoverChoice } from '@/common/component/popover/PopoverMenu';
import { bottomBarShadow } from '@/common/style/bottomBarShadow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { MemoDetailData } from '@/core/api/memoApi';
import { useAppDispatch } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { MemoActions, type MemoPage } from './MemoActions';
import { MemoPopoverMenu } from './MemoPopoverMenu';

interface MemoDetailBottomBarProps extends MemoPage {
  orderDetail: MemoDetailData;
}

/** What this person may do with memo orders at this stall, whatever their state. */
function readOffers() {
  // Entries appear in the order they are pushed. If neither condition holds the list stays empty,
  // and the bar then leaves out the menu with its trigger.
  const menu: PopoverChoice[] = [];
  if (configManager.getEnableMemoReplenish()) menu.push({ value: 'complete', title: '补重补价' });
  if (checkPermission(Permission.PERMISSION_DELETE_MEMO)) {
    menu.push({ value: 'delete', title: '删除码单', color: color.text_red_warning });
  }
  return {
    menu,
    canTake: checkPermission(Permission.PERMISSION_OPEN_MEMO),
    canCash: checkPermission(Permission.PERMISSION_CREATE_ORDER),
  };
}

export function MemoDetailBottomBar({ navigation, orderDetail }: MemoDetailBottomBarProps) {
  const dispatch = useAppDispatch();
  // `readOffers` is passed, not called, so React runs it on the first render only. A permission
  // that changes later shows after the bar has mounted again.
  const [{ menu, canTake, canCash }] = useState(readOffers);
  // One instance lasts as long as the bar and keeps the `dispatch` and `navigation` of the first
  // render.
  const [actions] = useState(() => new MemoActions(dispatch, { navigation }));
  // The hooks stand above the early return because React needs them in the same order on each
  // render, with or without a number.
  const { orderNo } = orderDetail;
  // Without its number nobody knows yet which memo order is meant.
  if (!orderNo) return null;
  // Any choice other than 'delete' completes the order, so a third menu entry needs a branch of
  // its own here. 取单 takes the left margin only when no menu stands before it, while 收银 has it in
  // every case.
  return (
    <View style={styles.bar}>
      {menu.length > 0 && (
        <MemoPopoverMenu
          data={menu}
          placement="top"
          veritalModel
          minWidth={240}
          itemWidth={240}
          styles={menuPlace}
          onSelect={(choice) =>
            choice === 'delete' ? actions.askToDelete(orderNo) : actions.complete(orderNo, orderDetail)
          }
        >
          <View style={styles.more}>
            <Text style={styles.moreText}>更多</Text>
          </View>
        </MemoPopoverMenu>
      )}
      {canTake && (
        <NormalButton
          title="取单"
          theme="borderGreen"
          borderWidth={2}
          font={styles.label}
          style={[styles.button, menu.length === 0 && styles.apart]}
          onPress={() => void actions.take(orderNo)}
        />
      )}
      {canCash && (
        <NormalButton
          title="收银"
          theme="green"
          font={styles.label}
          style={[styles.button, styles.apart]}
          onPress={() => void actions.cash(orderNo, orderDetail)}
        />
      )}
    </View>
  );
}

const menuPlace = { popoverStyle: bs.setMarginTop(-16) };

/**
 * The menu trigger has a fixed width, and the buttons with `flex: 1` share what is left, so a
 * single button fills the rest of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    ...bs.rowStartC,
    ...bs.setHeight(128),
    ...bs.setPaddingRight(32),
    backgroundColor: color.background_white_common,
    ...bottomBarShadow,
  },
  more: { ...bs.rowCenterC, ...bs.setWidth(150), ...bs.setHeight(88) },
  moreText: { ...bs.setFont(32), color: color.text_main_color },
  button: { flex: 1, ...bs.setHeight(88), ...bs.setBorderRadius(8) },
  apart: bs.setMarginLeft(32),
  label: { ...bs.setFont(32), fontWeight: '700' },
});
