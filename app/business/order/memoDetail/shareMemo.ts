import { wxShareImage4Circle } from '@/common/service/WeChatShare';
import { apiService } from '@/core/api/apiService';
import type { MemoDetailData } from '@/core/api/memoApi';
import { clipboard } from '@/platform/clipboard';

const CHAT = 2;

/** Sends the memo order's picture to a chat. The buyer's name is at hand for finding him there. */
export async function shareMemo({ orderNo, buyerUid, buyerName }: MemoDetailData): Promise<void> {
  if (Number(buyerUid) > 0) clipboard.setText(buyerName ?? '');
  if (!orderNo) return;
  const reply = await apiService.getMemoShareImg(orderNo);
  if (reply.code === 200) await wxShareImage4Circle(CHAT, reply.data);
}
