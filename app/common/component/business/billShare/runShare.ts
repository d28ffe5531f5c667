import { Loading } from '@/common/component/loading.screen/Loading';
import { checkHaveWeChat, showNoWeChatMsg } from '@/common/service/WeChatShare';
import { createTurns } from '@/login/loginTicket';
import type { SharingPage } from './CreditShareData';

/** Milliseconds that three tries of a request and the picture may take. */
const LONGEST_SHARE = 45_000;

const takeTurn = createTurns();

/**
 * Runs what gets a share ready and hands it over. One share runs at a time: `isWanted` tells whether the page is still
 * there and nothing else has been shared since. Without WeChat nothing begins, so that nobody counts as reminded.
 */
export async function runShare(
  page: SharingPage,
  share: (isWanted: () => boolean) => Promise<void>,
): Promise<void> {
  const isLatest = takeTurn();
  const endLoading = Loading.waiting(LONGEST_SHARE);
  const stopWatching = page.addListener('blur', endLoading);
  if (await checkHaveWeChat()) await share(() => isLatest() && page.isFocused());
  else showNoWeChatMsg();
  stopWatching();
  endLoading();
}
