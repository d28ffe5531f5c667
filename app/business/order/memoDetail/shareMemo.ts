import { wxShareImage4Circle } from '@/common/service/WeChatShare';
import { apiService } from '@/core/api/apiService';
import type { MemoDetailData } from '@/core/api/memoApi';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { clipboard } from '@/platform/clipboard';

const CHAT = 2;

/** Sends the memo order's picture to a chat. The buyer's name is at hand for finding him there. */
export async function shareMemo(
  { orderNo, buyerUid, buyerName }: MemoDetailData,
  page: Pick<PageNavigation, 'isFocused'>,
): Promise<void> {
  if (Number(buyerUid) > 0) clipboard.setText(buyerName ?? '');
  if (!orderNo) return;
  const reply = await apiService.getMemoShareImg(orderNo);
  // On a slow line the user may have left: WeChat must not open over the next sale.
  if (reply.code === 200 && page.isFocused()) await wxShareImage4Circle(CHAT, reply.data);
}
