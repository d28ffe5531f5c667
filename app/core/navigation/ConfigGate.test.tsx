import { act, fireEvent, screen } from '@testing-library/react-native';
import { Loading } from '@/common/component/loading.screen/Loading';
import { configManager } from '@/login/config/configManager';
import { fetchConfig } from '@/login/configActions';
import { fakeTime } from '@/testing/fakeTime';
import { neverAnswer, openCounter } from '@/testing/openCounter';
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

test('whoever waits long for the configuration reads what for, and can ask for it', async () => {
  const time = fakeTime();
  const counter = await openCounter();
  configManager.init({});
  counter.breakDown('config/app', neverAnswer);
  // As the app does when it starts.
  void counter.store.dispatch(fetchConfig());
  await openScreen(counter, 'InputSpend');
  screen.getByText('正在加载...');
  await time.pass(counter, 3000);
  screen.getByText('商行配置未加载');
  expect(Loading.isShown()).toBe(false);
  counter.mend();
  fireEvent.press(screen.getByText('重新加载'));
  await time.pass(counter, 500);
  screen.getByText('微信');
});
