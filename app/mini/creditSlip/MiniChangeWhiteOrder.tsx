import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { MiniWhiteOrderEditor } from './MiniWhiteOrderEditor';
import { useKeptSlip } from './useKeptSlip';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** `isChange`: the slip that is in the store is changed; without it a new one is written. */
    MiniChangeWhiteOrder: { isChange?: boolean };
  }
}

/** 记赊欠, and the changes to a slip that was booked. */
export function MiniChangeWhiteOrder({ navigation, route }: ScreenProps<'MiniChangeWhiteOrder'>) {
  const { isChange = false } = route.params;
  const { send, isSending } = useSending();
  const isReady = useKeptSlip(isChange);
  const leave = () => navigatorTool.close({ navigation });
  const showDialog = () => {
    // Whoever left now would never learn what came of the slip.
    if (isSending()) return true;
    if (isChange) {
      Modal.showConfirmModal({
        message: '确定要取消修改吗？',
        confirmTheme: 'danger',
        pressConfirm: leave,
      });
    } else leave();
    return true;
  };
  return (
    <PageContainer
      title={isChange ? '修改订单' : '记赊欠'}
      leftItem={{ layout: 'back', onPress: showDialog }}
      blockSideslipBack={showDialog}
    >
      {isReady && (
        <MiniWhiteOrderEditor isChange={isChange} navigation={navigation} route={route} send={send} />
      )}
    </PageContainer>
  );
}
