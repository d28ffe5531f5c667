/*
 * Moves through the app by tapping, and ends the moves between pages only once the page has
 * settled, so that a caller can tap again at once. The exception is chooseGoods, which returns
 * right after its second tap: its caller has to wait for whatever that opens.
 */
import type { Order } from '../../backend/records';
import type { AppUnderTest } from './app';
import { openPage } from './hook';
import { hosted } from './hostedPage';
import { settled } from './stillness';

// What people do on their phones again and again.

export const button = ({ page }: AppUnderTest, name: string) =>
  page.getByRole('button', { name, exact: true }).last();

export async function goBack(phone: AppUnderTest, pages = 1): Promise<void> {
  for (let page = 0; page < pages; page++) {
    // Without this, two taps on 返回 at the same place could count as one double tap.
    await settled(phone.page);
    await button(phone, '返回').tap();
  }
  await settled(phone.page);
}

export async function goToCounter(phone: AppUnderTest): Promise<void> {
  await button(phone, '开单').tap();
  await phone.page.getByTestId('goods').first().waitFor();
  await settled(phone.page);
}

export async function chooseGoods({ page }: AppUnderTest, column: string, goods: string): Promise<void> {
  await page.getByTestId('column').getByText(column, { exact: true }).first().tap();
  await page.getByTestId('goods').filter({ hasText: goods }).first().tap();
}

export async function openCart(phone: AppUnderTest): Promise<void> {
  await phone.page.getByRole('button', { name: /选好了/ }).tap();
  await button(phone, '开码单').waitFor();
  await settled(phone.page);
}

export async function openOrder(phone: AppUnderTest, { orderNo }: Order): Promise<void> {
  // The wait for 打印 looks inside the hosted page, so that page's own content has to be there
  // before the order counts as open.
  await openPage(phone, 'OrderDetail', { p: orderNo, tag: 'OrderManage' });
  await hosted(phone).getByRole('button', { name: '打印', exact: true }).waitFor();
  await settled(phone.page);
}
