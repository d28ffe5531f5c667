import { VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { watchForNewPage } from '@/core/navigation/pageEntries';
import type { ToastType } from '@/core/ToastType';
import { wait } from '@/core/wait';
import { waitAtMost } from '@/core/waitAtMost';
import { takeLoginTicket } from '@/login/loginTicket';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { PicShareParams } from './PicShareParams';
import { isPrintLeftToCard, printWithoutCard, wantsCard } from './resultRules';

/** By then the pages of the transaction have closed. */
const WAIT = 500;

/** A card that is still being fetched after this time would fall into the next sale: the banner tells instead. */
const LONGEST_FETCH = 1500;

async function show(type: ToastType, params: PicShareParams, onToastTap?: () => void): Promise<void> {
  const { amount = 0 } = params;
  const isPrintOpen = isPrintLeftToCard(type);
  const isCurrent = takeLoginTicket();
  const hasGoneOn = watchForNewPage();
  const fetching = import('./showResultCard').catch((error) => console.warn('There is no card', error));
  await wait(WAIT);
  const fetched = wantsCard[type]() ? await waitAtMost(LONGEST_FETCH, fetching) : undefined;
  if (!isCurrent()) return;
  // Over the next goods a card would swallow the first digit of their weight.
  if (fetched && !hasGoneOn()) {
    fetched.showResultCard(type, params);
    return;
  }
  VrnToast.showTip(type, amount, onToastTap);
  if (isPrintOpen) printWithoutCard(type, params);
}

/**
 * The feedback after each transaction: a card that shares and prints the result, or a banner that leads on when it is
 * tapped. Nobody waits for it.
 */
export function showToastOrPicShare(type: ToastType, params: PicShareParams, onToastTap?: () => void): void {
  // The answer may come after a forced logout, whose reason is on show then.
  if (UserInfoManager.getInstance().getAccessToken()) void show(type, params, onToastTap);
}
