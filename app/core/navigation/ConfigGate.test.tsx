import { act, screen } from '@testing-library/react-native';
import { configManager } from '@/login/config/configManager';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

test('a page waits for the configuration of the stall, but nobody has to stay logged in for it', async () => {
  const counter = await openCounter({ orders: 1 });
  const configuration = configManager.getAllConfig();
  configManager.init({});
  await openScreen(counter, 'InputSpend');
  expect(screen.queryByText('微信')).toBeNull();

  await act(async () => {
    counter.store.dispatch({ type: 'LOADED_CONFIG', configManager: configManager.init(configuration) });
    await counter.settled();
  });
  screen.getByText('微信');

  configManager.init({});
  await openScreen(counter, 'Setting');
  screen.getByText('退出登录');
});
