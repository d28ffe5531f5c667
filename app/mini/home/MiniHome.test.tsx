/*
 * Renders the home page against a fake counter whose answers can be replaced, in two states that
 * lack something: figures that were refused, and a stall without configuration. Both check the
 * texts on the page, not the store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { configManager } from '@/login/config/configManager';
import { fakeTime } from '@/testing/fakeTime';
import { openCounter } from '@/testing/openCounter';
import { readScreen } from '@/testing/readScreen';
import { MiniHome } from './MiniHome';

// The page's questions come once nothing else is going on, and would lie over it.
const time = fakeTime();

it('shows no 0 that nobody has told, and offers another try', async () => {
  const { store, disturb, settled } = await openCounter();
  // The refusal is in the code of the body; the response itself has status 200.
  disturb('index/trend', () => Response.json({ code: 4001, msg: '统计维护中' }));
  disturb('index', () => Response.json({ code: 4001, msg: '统计维护中' }));
  render(
    <Provider store={store}>
      <MiniHome navigation={{ dispatch: jest.fn(), isFocused: () => true } as never} />
    </Provider>,
  );
  await act(settled);
  // Looks at how the texts begin, so that 0.00 or a 0 with a unit would be found as well.
  expect(readScreen().page.filter((text) => text.startsWith('0'))).toEqual([]);
  screen.getByText('买家赊欠');
  screen.getByText('统计维护中');

  // Repayments are left out of this answer: once figures have come, a missing count reads as 0,
  // hence 历史还款(0人) below.
  disturb('index', () => Response.json({ code: 200, data: { totalCreditAmount: 88, todayCreditBuyers: 2 } }));
  fireEvent.press(screen.getByText('重新刷新'));
  await act(settled);
  for (const text of ['88', '买家赊欠(2人)', '历史还款(0人)']) screen.getByText(text);
  expect(screen.queryByText('重新刷新')).toBeNull();
});

it('says what can’t be done here while the stall’s configuration doesn’t come', async () => {
  const counter = await openCounter();
  configManager.init({});
  render(
    <Provider store={counter.store}>
      <MiniHome navigation={{ dispatch: jest.fn(), isFocused: () => true } as never} />
    </Provider>,
  );
  await time.pass(counter, 3000);
  expect(readScreen().page).toContain('商行配置未加载，暂时不能记赊欠');
});
