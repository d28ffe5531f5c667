/*
 * Checks the permission test over a table of keys and held codes, then the two decorators and the
 * menu helper. The configuration is mocked, so the edition is a plain variable here, while the
 * list of held codes is the real one. Both outlive a single test, so they are reset before each.
 */
import {
  checkPermission,
  checkPowerComponent,
  checkPowerNoComponent,
  getItemByPermission,
} from './checkPermission';
import { resetPermissionList } from './heldPermissionCodes';
import { Permission, type PermissionKey } from './permissionKeys';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only when their
 * names start with "mock". The value is read at each call, so a test may change it.
 */
let mockIsMinimalEdition = false;
jest.mock('../config/configManager', () => ({
  configManager: { getIsShouJiJiJianBan: () => mockIsMinimalEdition },
}));

beforeEach(() => {
  mockIsMinimalEdition = false;
  resetPermissionList([]);
});

const { PERMISSION_BUYER_MANAGER, PERMISSION_BUYER_CREATE, PERMISSION_SHARE_ACCOUNT_INFO } = Permission;

test.each<[PermissionKey, unknown, boolean, boolean]>([
  [PERMISSION_BUYER_MANAGER, ['02.004.001'], false, true],
  [PERMISSION_BUYER_CREATE, ['02.004.001'], false, false],
  [PERMISSION_BUYER_MANAGER, '02.004.001', false, false],
  [PERMISSION_BUYER_MANAGER, [], true, true],
  [PERMISSION_SHARE_ACCOUNT_INFO, ['02.004.001'], false, false],
  [PERMISSION_SHARE_ACCOUNT_INFO, [], true, true],
])('%s with the codes %j, minimal edition %s: %s', (key, codes, isMinimalEdition, expected) => {
  mockIsMinimalEdition = isMinimalEdition;
  // This list is there to be replaced. In the third row the string must empty it: if it were
  // ignored, the code held here would still pass.
  resetPermissionList(['02.001.002', '02.004.001']);
  resetPermissionList(codes);
  expect(checkPermission(key)).toBe(expected);
});

class Screen {
  title = '买家';

  @checkPowerNoComponent
  whenAllowed(allowed: PermissionKey | boolean, suffix: string) {
    return [this.title + suffix, allowed];
  }

  @checkPowerComponent
  always(allowed: PermissionKey | boolean, suffix: string) {
    return [this.title + suffix, allowed];
  }
}

test('guarded methods receive the answer in place of the key', () => {
  resetPermissionList(['02.004.001']);
  const screen = new Screen();
  // The title is read through this, so the wrapper has to pass its receiver on.
  expect(screen.whenAllowed(PERMISSION_BUYER_MANAGER, '!')).toEqual(['买家!', true]);
  expect(screen.whenAllowed(PERMISSION_BUYER_CREATE, '!')).toBeUndefined();
  expect(screen.always(PERMISSION_BUYER_MANAGER, '!')).toEqual(['买家!', true]);
  expect(screen.always(PERMISSION_BUYER_CREATE, '!')).toEqual(['买家!', false]);
});

test('a menu entry needs both its permission and itself', () => {
  const entry = { title: '买家' };
  expect([
    getItemByPermission(true, entry),
    getItemByPermission(false, entry),
    getItemByPermission(true, null),
  ]).toEqual([[entry], [], []]);
});
