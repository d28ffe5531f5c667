import { useRef } from 'react';
import { Loading } from '@/common/component/loading.screen/Loading';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { wxShareImage4Circle } from '@/common/service/WeChatShare';
import { apiService } from '@/core/api/apiService';
import { type AnalyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';

interface SharedPicture {
  fetchPicture: () => Promise<ApiResult<string>>;
  event?: AnalyticEvent;
  /** The backend marks the order as shared. */
  orderNo?: Id;
}

/**
 * Fetches the picture of a result and hands it to a chat. The picture may come long after the loading layer has gone:
 * who has closed the card by then does something else, and no WeChat opens over it. Who has tapped again gets one picture.
 */
export function useSharePicture() {
  const hasLeft = useHasLeft();
  const latest = useRef<object>(null);
  return async (shared: SharedPicture): Promise<void> => {
    const { fetchPicture, event, orderNo } = shared;
    latest.current = shared;
    const endLoading = Loading.waiting();
    const picture = await quietly(fetchPicture);
    endLoading();
    if (hasLeft.current || latest.current !== shared) return;
    if (picture.code !== 200) {
      tellOfFailure(picture);
      return;
    }
    const isHandedOver = await wxShareImage4Circle(2, picture.data, () => undefined);
    if (!isHandedOver) return;
    if (event) serviceAnalytics(event);
    if (orderNo) void apiService.orderShare({ orderNo });
  };
}
