import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { SelectCreditOrderShareParams } from './SelectCreditOrderShareParams';

/**
 * Hands over what these orders owe by now. Who has left meanwhile has something else at the counter. `reload` shows what
 * is left when another till has taken the money.
 */
export async function repayOrders(
  { buyerId, buyerName, onChosen }: Extract<SelectCreditOrderShareParams, { tag: 'repaymentByOrder' }>,
  orderNos: readonly Id[],
  { isFocused }: Pick<PageNavigation, 'isFocused'>,
  reload: () => void,
): Promise<void> {
  const orderNoList = orderNos.map(String);
  const owed = await apiService.getCreditByOrderNoList(orderNoList);
  if (!isFocused() || owed.code !== 200) return;
  const creditAmount = Number(owed.data);
  if (creditAmount > 0) onChosen({ creditAmount, buyerId: Number(buyerId), buyerName, orderNoList });
  else reload();
}
