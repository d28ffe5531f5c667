/*
 * Tests the tab through its rendered rows, with navigation replaced by a spy. It covers the staff
 * entry that follows the permissions, the dot on the recommendation, and the smallest edition.
 * Time is faked because presses are limited to one in an interval. A store is made for each
 * opening, while storage lives on, which the test of the dot relies on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { refreshLoginData } from '@/login/loginData';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { REFRESH_PERMISSION } from '@/login/state';
import type { LoginRecord } from '@/login/UserInfo';
import { storage } from '@/platform/storage';
import { MinePage } from './MinePage';

/**
 * Does nothing when called, so the page under test stays mounted after a press.
 */
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const employees = [CodeMappingCodePermission[Permission.PERMISSION_EMPLOYER_MANAGER]];
let store: AppStore;

async function open(person: LoginRecord): Promise<void> {
  store = (await createAppStore()).store;
  // person is spread last, so a test can override any of the defaults, such as type or personId.
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9, type: 2, phone: '13800000005', ...person }));
  render(
    <Provider store={store}>
      <MinePage navigation={{} as never} />
    </Provider>,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls of earlier tests but keeps the silent push.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('the staff can be managed as long as the person may', async () => {
  // The stall's name equals the phone number, and the title is then 我的商行 instead of the digits.
  await open({ stallName: '13800000005' });
  expect(screen.getByText('我的商行')).toBeTruthy();
  expect(screen.queryByText('人员管理')).toBeNull();
  const allow = (permissionCodeList: string[]) =>
    act(() => {
      // Brings a complete list, so the empty one further down takes the permission away again.
      store.dispatch({ type: REFRESH_PERMISSION.LOAD_USER_PERMISSION, payload: { permissionCodeList } });
    });
  allow(employees);
  fireEvent.press(screen.getByText('人员管理'));
  expect(push).toHaveBeenCalledWith('EmployeeManage');
  allow([]);
  expect(screen.queryByText('人员管理')).toBeNull();
});

test('a recommendation that somebody has opened is no news any more', async () => {
  await open({});
  fireEvent.press(screen.getByText('设置'));
  // Dropped, and so it stays new.
  fireEvent.press(screen.getByText('推荐Varno'));
  // The second press came within the interval: it neither navigated nor cleared the dot.
  expect(push.mock.calls).toEqual([['Setting']]);
  expect(screen.getByLabelText('新')).toBeTruthy();

  // Enough time for the next press to count.
  act(() => void jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByText('推荐Varno'));
  expect(push.mock.lastCall?.[0]).toBe('PublicWeb');
  expect(screen.queryByLabelText('新')).toBeNull();
  screen.unmount();
  // Another person logs in on the same device and finds the dot gone as well.
  await open({ personId: 6 });
  expect(screen.queryByLabelText('新')).toBeNull();
});

test('nothing is called new while nobody can read whether it is', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // A failing read must neither break the page nor show the dot.
  const read = jest.spyOn(storage, 'getText').mockImplementation(() => {
    throw new Error('damaged');
  });
  await open({});
  read.mockRestore();
  expect(screen.queryByLabelText('新')).toBeNull();
});

test('the smallest edition has two ways on, and its name can be changed', async () => {
  await open({ type: 1, stallName: '小满菜摊' });
  // The two empty labels are the rows, which carry no accessibilityLabel; the others are the
  // pencil and the service button.
  expect(screen.getAllByRole('button').map((one) => one.props.accessibilityLabel ?? '')).toEqual([
    '修改商行名称',
    '',
    '',
    '联系客服',
  ]);
});
