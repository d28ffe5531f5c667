import { memo, type RefObject, useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { ownPaint } from '@/common/component/listView/ownPaint';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import type { Id } from '@/core/api/types';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { useLatest } from '@/core/useLatest';
import { configManager } from '@/login/config/configManager';
import { BasicGoods } from './BasicGoods';
import { DetailGoods } from './DetailGoods';
import { OrderRowHeader } from './OrderRowHeader';
import { isOn } from './orderRowTexts';
import type { OrderShowModel } from './state';

/** Which kind of list a row stands in, and so what a tap opens. */
export const ORDER_TAB = { memo: 0, order: 1 } as const;
export type OrderTab = (typeof ORDER_TAB)[keyof typeof ORDER_TAB];

/** For lists of such rows: they are tall, and a slow phone draws no more than this between two frames. */
export const ROWS_AT_ONCE = 1;

interface Look {
  model: OrderListItem;
  tabId: OrderTab;
  showModel?: OrderShowModel;
  /** A box to tick; a tap anywhere on the row ticks it. */
  showCheckBox?: boolean;
  isChecked?: boolean;
  /** The stamp that tells how an order stands. */
  showOrderStatus?: boolean;
  /** Leaves the remark out of the overview. */
  hideRemark?: boolean;
}

export interface OrderListCellProps extends Look {
  /** Tells the page that a tap opens where it was opened from. */
  tag?: string;
  /** For the order's page, which then offers nothing to do. */
  hideAll?: boolean;
  /** Orders that were shared since the list was loaded. */
  shareFlagList?: readonly Id[];
  onCheckBoxClick?: (model: OrderListItem) => void;
  /** Gets the memo order as it is after its weights and prices were completed. */
  updateDataSource?: (model: OrderListItem) => void;
  navigation: CallerProps['navigation'];
}

/** The one row through which all lists show an order or a memo order. */
export function OrderListCell(props: OrderListCellProps) {
  const { shareFlagList = [], model, tabId, showCheckBox, isChecked, showOrderStatus, hideRemark } = props;
  // All rows change with it: the button that was tapped must not wait for them.
  const showModel = useDeferredValue(props.showModel);
  const latest = useLatest(props);
  const [actions] = useState(() => ({
    press: () => pressRow(latest.current),
    complete: () => goComplementWeightAndPrice(latest),
  }));
  const isShared =
    isOn(model.sharedFlag) || shareFlagList.some((orderNo) => String(orderNo) === String(model.orderNo));
  return (
    <OrderRow
      {...{
        model,
        tabId,
        showModel,
        showCheckBox,
        isChecked,
        showOrderStatus,
        hideRemark,
        isShared,
        actions,
      }}
    />
  );
}

function pressRow(props: OrderListCellProps): void {
  if (props.showCheckBox) props.onCheckBoxClick?.(props.model);
  else navigateOrderDetail(props);
}

function navigateOrderDetail({ model, tabId, tag = 'OrderManage', hideAll, navigation }: OrderListCellProps) {
  const tool = navigatorTool.setProps({ navigation });
  const p = model.orderNo;
  if (tabId === ORDER_TAB.memo) tool.push('OrderDetailForCode', { p, tag });
  else if (tabId === ORDER_TAB.order) tool.push('OrderDetail', { p, tag, hideAll });
}

function goComplementWeightAndPrice(latest: RefObject<OrderListCellProps>): void {
  const { model, navigation } = latest.current;
  const { orderNo, orderType } = model;
  const refreshItem = (completed: OrderListItem) => latest.current.updateDataSource?.(completed);
  navigatorTool
    .setProps({ navigation })
    .push('ComplementWeightAndPrice', { orderNo, orderType, refreshItem });
}

interface OrderRowProps extends Look {
  isShared: boolean;
  actions: { press: () => void; complete: () => void };
}

/** Stays as it is until something changes that it shows. */
const OrderRow = memo(function OrderRow({
  model,
  tabId,
  showModel = '1',
  showCheckBox = false,
  isChecked = false,
  showOrderStatus = true,
  hideRemark = false,
  isShared,
  actions,
}: OrderRowProps) {
  const isMemo = tabId === ORDER_TAB.memo;
  const [canComplete] = useState(() => isMemo && configManager.getEnableMemoReplenish());
  const onComplete = canComplete ? actions.complete : undefined;
  return (
    <DimPressArea
      testID="order-row"
      accessibilityRole="button"
      activeOpacity={0.7}
      style={styles.row}
      onPress={actions.press}
    >
      {showCheckBox && <SquareCheckBox isCheck={isChecked} style={styles.box} onPress={actions.press} />}
      <View style={styles.order}>
        <OrderRowHeader model={model} isMemo={isMemo} isShared={isShared} showOrderStatus={showOrderStatus} />
        <View style={styles.body}>
          {showModel === '1' ? (
            <BasicGoods model={model} hideRemark={hideRemark} onComplete={onComplete} />
          ) : (
            <DetailGoods model={model} onComplete={onComplete} />
          )}
        </View>
      </View>
    </DimPressArea>
  );
});

const styles = StyleSheet.create({
  row: {
    ...ownPaint,
    ...bs.rowStartC,
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingVertical(8),
    backgroundColor: color.background_white_common,
  },
  box: bs.setMarginRight(24),
  order: { flex: 1 },
  body: bs.setPaddingRight(32),
});
