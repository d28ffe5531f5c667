/*
 * Loads one repayment, shows its head and its orders, and lets it be taken back where that is
 * offered. What `useLoad` returns goes to `drawBody`, which chooses between a refusal, an empty
 * page, the notice of an undone repayment and the details with the undo bar. An undo runs from the
 * bar through a confirm dialog into `send`, and closes the page when it succeeds. Meanwhile
 * `isSending` blocks the ways back, and `hasLeft` keeps the page from being closed twice.
 */
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { RoundButton } from '@/common/component/button/VRNButton';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Id } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLoad } from '@/core/useLoad';
import { configManager } from '@/login/config/configManager';
import { fetchBuyerRepayDetail, isUndone, type RepayDetailParams } from './fetchBuyerRepayDetail';
import { RepayDetailHeaderView } from './RepayDetailHeaderView';
import { SettledOrderRow } from './SettledOrderRow';
import { findUndoObstacle, offersUndo } from './undoBar';
import { undoRepayment } from './undoRepayment';

/**
 * Declaration merging adds the route to the common interface; `ScreenProps<'RepayDetail'>` below
 * depends on this entry.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    RepayDetail: RepayDetailParams;
  }
}

/** One repayment, with the orders that it has settled. From some places it can be taken back. */
export function RepayDetail(props: ScreenProps<'RepayDetail'>) {
  const { navigation, route } = props;
  const params: RepayDetailParams = route.params ?? {};
  const { type } = params;
  const { data, refusal, load } = useLoad(() => fetchBuyerRepayDetail(params));
  const { send, isSending } = useSending();
  const hasLeft = useHasLeft();
  const isMini = configManager.getIsShouJiJiJianBan();
  // Stays false as long as there is no data, so a load that is running or was refused isn't taken
  // for an undone repayment.
  const isGone = Boolean(data && isUndone(data));
  // An effect on the flag, so the toast comes when the flag turns true and not with each render.
  useEffect(() => {
    if (isGone) Toast.show('还款已撤销');
  }, [isGone]);

  const openOrder = useCallback(
    (orderNo: string) =>
      navigatorTool.setProps({ navigation }).push('OrderDetail', { p: orderNo, tag: type }),
    [navigation, type],
  );
  const undo = (named: RepayDetailParams & { uuid: Id }) =>
    send(async () => {
      // This `isUndone` is the result of the request and hides the imported function of the same
      // name. If it is false, or the page was left meanwhile, nothing is closed and no success is
      // reported.
      const isUndone = await undoRepayment(named);
      if (!isUndone || hasLeft.current) return;
      // Set before closing, so that whatever asks from now on finds the page already left.
      hasLeft.current = true;
      navigatorTool.close(props);
      Toast.show('已撤销还款');
    });

  // Two cases are kept apart. Where undoing isn't offered at all, there is no bar; where just this
  // repayment can't be undone, the button stays but is disabled, and the obstacle's text becomes
  // its tip.
  const drawUndoBar = () => {
    if (!data || !offersUndo(params)) return null;
    const obstacle = findUndoObstacle(data);
    return (
      <BottomBar>
        <RoundButton
          title="撤销还款"
          theme="borderRed"
          borderWidth={2}
          font={f.hb3}
          style={styles.undo}
          disable={obstacle !== undefined}
          disableTip={obstacle}
          onPress={() =>
            Modal.showConfirmModal({
              message: '确定要撤销本次还款吗？',
              confirmTheme: 'danger',
              // The buyer named by the route comes first; the loaded repayment fills in when the
              // route has none. The uuid is optional in the route's params, and the early return
              // on `offersUndo` is what makes it certain for `undo`.
              pressConfirm: () => void undo({ ...params, buyerUid: params.buyerUid ?? data.buyerUid }),
            })
          }
        />
      </BottomBar>
    );
  };

  // The order of the checks matters: without data there is either a refusal that can be tried
  // again or nothing yet, and an undone repayment must not reach the details, which would offer to
  // undo it.
  const drawBody = () => {
    if (!data) return refusal ? <RefusalNotice refusal={refusal} load={load} /> : <EmptyPage />;
    if (isGone) return <EmptyPage icon={img.cancelRepayIcon} imgStyle={styles.gone} desc="还款已被撤销" />;
    // A missing count becomes NaN, which isn't above 0, so the closing line is left out.
    const count = Number(data.repayOrderCount);
    return (
      <>
        <ScrollView style={styles.page}>
          <RepayDetailHeaderView {...{ type, navigation, data }} />
          {(data.repayOrderDetailList ?? []).map((order) => (
            <View key={order.orderNo} style={styles.order}>
              <SettledOrderRow order={order} onOpen={isMini ? undefined : openOrder} />
            </View>
          ))}
          {count > 0 && <Text style={styles.end}>共{count}单 已到结尾</Text>}
        </ScrollView>
        {drawUndoBar()}
      </>
    );
  };

  // Neither the back button nor the side swipe leaves the page while an undo is being sent; both
  // ask at the moment of use. A refusal has to end the loading state as well, since no data
  // arrives then.
  return (
    <PageContainer
      title="还款详情"
      showBottomLine
      leftItem={{
        layout: 'back',
        onPress: () => {
          if (!isSending()) navigatorTool.close(props);
        },
      }}
      blockSideslipBack={isSending}
      loading={data === undefined && !refusal}
    >
      {drawBody()}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  order: bs.setMarginTop(16),
  end: {
    ...f.h2,
    ...bs.setPaddingVertical(32),
    textAlign: 'center',
    color: color.listThreeLevelTextGrayColor,
  },
  undo: { ...bs.setWidth(686), ...bs.setHeight(88), ...bs.setBorderRadius(8) },
  gone: { ...bs.setSquareImageStyle(72), ...bs.setMarginBottom(56) },
});
