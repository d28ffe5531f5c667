import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import type { MemoDetailData } from '@/core/api/memoApi';
import { ORDER_TYPE } from '@/core/constants';
import { membersOf } from '@/web/H5BridgeMessage';
import { HybridWebView, type HybridWebViewProps } from '@/web/HybridWebView';
import { getLifePageAddress } from './getLifePageAddress';

interface MemoOrderLifeViewProps extends Pick<HybridWebViewProps, 'navigation'> {
  orderDetail: MemoDetailData;
  /** Each new value loads the page anew. */
  refreshId: number;
}

/** In points, until the page has told its own. */
const FIRST_HEIGHT = 174;

/** What has happened to the memo order: a hosted page that takes as much room as it needs. */
export function MemoOrderLifeView({ orderDetail, refreshId, navigation }: MemoOrderLifeViewProps) {
  const [height, setHeight] = useState(FIRST_HEIGHT);
  if (!orderDetail.orderNo || Number(orderDetail.orderType) === ORDER_TYPE.whiteOrder) return null;
  const receive = (name: string, data: unknown) => {
    const told = Number(membersOf(data).height);
    if (name === 'sendHeight' && told > 0) setHeight(told);
  };
  return (
    <View style={[styles.place, { height }]}>
      <HybridWebView
        source={{ uri: getLifePageAddress(orderDetail, refreshId) }}
        bounces={false}
        // The memo order can be used while its history is still on the way.
        hideLoading
        followsBooks={false}
        navigation={navigation}
        onMessage={receive}
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: bs.setMarginTop(16) });
