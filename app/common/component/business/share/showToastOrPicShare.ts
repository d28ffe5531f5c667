import { VrnToast } from '../../../../base/common/components/VRNToast/VrnToast';
import { watchForNewPage } from '../../../../core/navigation/pageEntries';
import { ToastType } from '../../../../core/ToastType';
import { wait } from '../../../../core/wait';
import { configManager } from '../../../../login/config/configManager';
import { takeLoginTicket } from '../../../../login/loginTicket';
import type { PicShareParams } from './PicShareParams';

/** By then the pages of the transaction have closed. */
const WAIT = 500;

/** A card that is still being fetched after this time would fall into the next sale: the banner tells instead. */
const LONGEST_FETCH = 1500;

/** The stall's own choice for each kind. Historical credit always gets a card. */
const wantsCard: Readonly<Record<ToastType, () => boolean>> = {
  [ToastType.cash]: () => configManager.getEnableShowShare(),
  [ToastType.credit]: () => configManager.getEnableShowShare(),
  [ToastType.repayment]: () => configManager.getEnableRepayShare(),
  [ToastType.returnGood]: () => configManager.getEnableReturnOrderShare(),
  [ToastType.memoCreate]: () => configManager.getEnableMemoShare(),
  [ToastType.collectBasket]: () => configManager.getEnableReceiveBasket(),
  [ToastType.importHistortCredit]: () => true,
};

async function show(type: ToastType, params: PicShareParams, onToastTap?: () => void): Promise<void> {
  const { amount = 0 } = params;
  const isCurrent = takeLoginTicket();
  const hasGoneOn = watchForNewPage();
  const fetching = import('./showResultCard').catch((error) => console.warn('There is no card', error));
  await wait(WAIT);
  const fetched = wantsCard[type]() ? await Promise.race([fetching, wait(LONGEST_FETCH)]) : undefined;
  if (!isCurrent()) return;
  // Over the next goods a card would swallow the first digit of their weight.
  if (fetched && !hasGoneOn()) fetched.showResultCard(type, params);
  else VrnToast.showTip(type, amount, onToastTap);
}

/**
 * The feedback after each transaction: a card that shares and prints the result, or a banner that leads on when it is
 * tapped. Nobody waits for it.
 */
export function showToastOrPicShare(type: ToastType, params: PicShareParams, onToastTap?: () => void): void {
  void show(type, params, onToastTap);
}
