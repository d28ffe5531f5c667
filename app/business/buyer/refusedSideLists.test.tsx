/*
 * Runs the same course over four pages: a request is refused, the page has to offer its retry
 * text, and pressing that has to make the text go away. The steps with `opens` and `found` are
 * taken just for the rows of the table that name such a text.
 */
import { screen } from '@testing-library/react-native';
import type { RouteName } from '@/core/navigation/routes';
import { openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

/** He has others who buy for him. */
const buyer = { buyerId: 1004, buyerName: '赵强' };

// What was refused isn't empty: each page says so, and tries again.
it.each<[route: RouteName, params: object, path: string, opens: string, retry: string, found: string]>([
  ['AddBuyer', { tag: 'CashBuyer' }, 'customerCategory/list', '', '分类未加载 点击重试', '超市'],
  ['BuyerManage', {}, 'config/stall/view', '筛选', '未加载，点击重试', ''],
  ['TotalCreditList', {}, 'customerCategory/list', '筛选', '重新刷新', '请选择买家分类'],
  [
    'SelectCreditOrderShare',
    { ...buyer, tag: 'shareByOrder' },
    'customer/merger/list',
    '',
    '子买家未加载，点击重试',
    '选择子买家',
  ],
])('%s', async (route, params, path, opens, retry, found) => {
  const counter = await openCounter();
  // Set before the page opens, so that its first request to this path is the one refused. Nothing
  // lifts the refusal later: the retry can succeed because it strikes once.
  counter.disturb(path, refuse);
  await openScreen<RouteName>(counter, route, params);
  if (opens) await pressButton(counter, opens);
  // Looked for before the retry, too; otherwise finding it afterwards wouldn't show that the retry
  // has brought it.
  if (found) expect(screen.queryByText(found)).toBeNull();
  await pressButton(counter, retry);
  if (found) screen.getByText(found);
  expect(screen.queryByText(retry)).toBeNull();
});
