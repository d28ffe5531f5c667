import { useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import type { MemoDetailData } from '@/core/api/memoApi';
import { ORDER_TYPE } from '@/core/constants';
import { membersOf } from '@/web/H5BridgeMessage';
import type { HybridWebViewProps } from '@/web/HybridWebView';
import { ReloadedWebView } from '@/web/ReloadedWebView';
import { getLifePageAddress } from './getLifePageAddress';

interface MemoOrderLifeViewProps extends Pick<HybridWebViewProps, 'navigation'> {
  orderDetail: MemoDetailData;
}

/** In points, until the page has told its own. */
const FIRST_HEIGHT = 174;

/** What has happened to the memo order: a hosted page that takes as much room as it needs. */
export function MemoOrderLifeView({ orderDetail, navigation }: MemoOrderLifeViewProps) {
  const [height, setHeight] = useState(FIRST_HEIGHT);
  /** Each new value loads the page anew. */
  const [refreshId, renew] = useReducer((id: number) => id + 1, 1);
  if (!orderDetail.orderNo || Number(orderDetail.orderType) === ORDER_TYPE.whiteOrder) return null;
  const receive = (name: string, data: unknown) => {
    const told = Number(membersOf(data).height);
    if (name === 'sendHeight' && told > 0) setHeight(told);
  };
  return (
    <View style={[styles.place, { height }]}>
      <ReloadedWebView
        source={{ uri: getLifePageAddress(orderDetail, refreshId) }}
        bounces={false}
        // The memo order can be used while its history is still on the way.
        hideLoading
        renew={renew}
        navigation={navigation}
        onMessage={receive}
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: bs.setMarginTop(16) });
