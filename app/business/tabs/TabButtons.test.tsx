/*
 * Presses tabs against a real store and checks which of the presses are counted.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import * as serviceAnalytics from '@/core/api/serviceAnalytics';
import { createAppStore } from '@/core/store/createAppStore';
import { TABS } from '../home/state';
import { TabButtons } from './TabButtons';

test('the tab 我的 is counted when it is shown', async () => {
  const count = jest.spyOn(serviceAnalytics, 'serviceAnalytics').mockImplementation();
  const { store } = await createAppStore();
  render(
    <Provider store={store}>
      <TabButtons selected={TABS.HOME} />
    </Provider>,
  );
  fireEvent.press(screen.getByText('我的'));
  // The store already holds this tab, so the second press returns early, although the `selected`
  // prop still says HOME. The third press switches the tab without counting, which leaves a single
  // 'Mine'.
  fireEvent.press(screen.getByText('我的'));
  fireEvent.press(screen.getByText('管理'));
  expect(count.mock.calls).toEqual([['Mine']]);
});
