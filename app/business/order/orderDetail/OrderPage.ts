import type { CashType } from '@/core/CashType';
import { noteBooksChange } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { AppDispatch, AppThunk } from '@/core/store/types';
import { network } from '@/platform/network';

type ReopenedAs = (typeof CashType)['orderChange' | 'returnGood'];

/** The screen on which something is done with an order. */
export interface OrderPage {
  navigation: Pick<PageNavigation, 'dispatch' | 'isFocused'>;
  dispatch: AppDispatch;
  /** Who has opened it. */
  tag?: string;
  /** Shows the order as it is by now, once what is on show is wrong. */
  reload: () => void;
  /** The same when it may be wrong: it stays until the new one is there. */
  lookAgain: () => void;
}

/** Opens the cart that the order, or what comes back of it, is in by now. */
const openCart = ({ navigation }: OrderPage, cashType: ReopenedAs): void =>
  navigatorTool.setProps({ navigation }).push('ShopCar', { cashType });

/**
 * Takes the order back into a cart and opens that. When it can't be done another till may have changed the order: the
 * pages that show it look again.
 */
export async function reopenOrder(
  page: OrderPage,
  takeBack: (onReady: () => void) => AppThunk<Promise<void>>,
  open: ReopenedAs | (() => void),
): Promise<void> {
  let isOpen = false;
  const onReady = () => {
    isOpen = true;
    if (typeof open === 'function') open();
    else openCart(page, open);
  };
  await page.dispatch(takeBack(onReady));
  if (isOpen || !network.current() || !page.navigation.isFocused()) return;
  noteBooksChange();
  page.lookAgain();
}
