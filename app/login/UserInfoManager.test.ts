/*
 * Checks how a login reply is turned into a record, saved, taken up by the next start and ended by
 * a logout, and where shared bills are marked. `start` loads all modules anew over the same map of
 * stored texts, so a second call within a test plays a restart of the app. The map and the request
 * mock live outside those modules and are therefore emptied before each test.
 */
import type * as AppContextModule from '../core/context/appContext';
import type * as StorageModule from '../platform/storage';
import type * as HeldCodesModule from './permissions/heldPermissionCodes';
import type { LoginRecord } from './UserInfo';
import type * as UserInfoManagerModule from './UserInfoManager';

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use only outer variables whose
 * names begin with `mock`. The imports above are types only, so the factory first runs in `start`,
 * when this constant is already set.
 */
const mockCustomerCreditShare = jest.fn();
jest.mock('../core/api/apiService', () => ({ apiService: { customerCreditShare: mockCustomerCreditShare } }));

const mockEntries = new Map<string, string>();
jest.mock('../platform/storage', () => ({
  storage: {
    getText: (key: string) => mockEntries.get(key),
    setText: jest.fn((key: string, value: string) => mockEntries.set(key, value)),
    remove: (key: string) => mockEntries.delete(key),
  },
}));

/** A new process over what the device has stored. */
function start() {
  // Without the reset, `getInstance` would hand out the instance of the previous start, with its
  // person still in memory. The modules are required after it so that the test sees the same
  // `appContext` and permission list that the manager writes to.
  jest.resetModules();
  const { UserInfoManager }: typeof UserInfoManagerModule = require('./UserInfoManager');
  const { appContext }: typeof AppContextModule = require('../core/context/appContext');
  const { getPermissionList }: typeof HeldCodesModule = require('./permissions/heldPermissionCodes');
  const { storage }: typeof StorageModule = require('../platform/storage');
  return { user: UserInfoManager.getInstance(), appContext, getPermissionList, storage };
}

const login: LoginRecord = {
  accessToken: 'token',
  personId: 5,
  stallId: 9,
  phone: '13800000000',
  name: '老李',
  stallName: '李记果行',
  type: 2,
  saleType: 3,
  businessHours: 5,
  roles: ['stall_owner'],
  permissionCodeList: ['02.004.001'],
  address: '3 号门',
  createTime: 1,
};

beforeEach(() => {
  mockEntries.clear();
  mockCustomerCreditShare.mockClear();
});

// Of several roles the one that comes first in `ROLE_PRIORITY` counts, whatever their order in the
// reply. A list may also come as JSON text; a text that cannot be parsed counts as no roles, and
// finance alone has no priority role.
test.each([
  [['stall_saler', 'stall_owner'], 'stall_owner'],
  [['stall_supplier', 'stall_saler'], 'stall_saler'],
  [['stall_saler', 'stall_sellGoods'], 'stall_sellGoods'],
  [['stall_sellGoods', 'stall_finance', 'stall_cashier'], 'stall_cashier'],
  ['["stall_supplier"]', 'stall_supplier'],
  [['stall_finance'], undefined],
  ['not a list', undefined],
  [undefined, undefined],
])('of the roles %j, %s decides', (roles, priority) => {
  const { user } = start();
  user.setUserInfo({ ...login, roles });
  expect(user.getPriorityRole()).toBe(priority);
  // Each check compares with the one priority role, so an owner who is also a sales clerk is not a
  // clerk here.
  expect({
    stall_owner: user.isStallOwner(),
    stall_cashier: user.isStallCashier(),
    stall_sellGoods: user.isStallSellGoods(),
    stall_saler: user.isStallSaler(),
    stall_supplier: user.isStallSupplier(),
  }).toEqual({
    stall_owner: priority === 'stall_owner',
    stall_cashier: priority === 'stall_cashier',
    stall_sellGoods: priority === 'stall_sellGoods',
    stall_saler: priority === 'stall_saler',
    stall_supplier: priority === 'stall_supplier',
  });
});

test('the next start takes up the saved login: token, stall, permissions, but no address', () => {
  start().user.setUserInfo(login).save();
  const { user, appContext, getPermissionList } = start();
  // A new instance does not read the storage by itself; nobody is logged in until `fetch`.
  expect(user.getUserInfo()).toBeUndefined();
  user.fetch();
  expect(appContext).toMatchObject({ accessToken: 'token', personId: 5, stallId: 9 });
  expect(getPermissionList()).toEqual(['02.004.001']);
  // The creation time is not taken up either: 1 was saved, undefined comes back.
  expect([user.getStallName(), user.getBusinessHours(), user.getAddress(), user.getCreateTime()]).toEqual([
    '李记果行',
    5,
    '',
    undefined,
  ]);
});

test('a reply without a stall can be saved and taken up again', () => {
  const { user } = start();
  // Neither `true` nor "true", the 1 in `adminFlag` becomes "false". The sale type, missing here,
  // is the one number that defaults to 1 instead of 0.
  const poor = { accessToken: 'token', personId: 5, permissionCodeList: null, adminFlag: 1, marketId: null };
  user.setUserInfo(poor).save();
  const taken = start().user.fetch().getUserInfo();
  expect(taken).toEqual(user.getUserInfo());
  expect(taken).toMatchObject({
    personId: 5,
    stallId: 0,
    stallName: '',
    marketTitle: '',
    shortStallName: '',
    saleType: 1,
    businessHours: 0,
    orgId: 0,
    adminFlag: 'false',
  });
});

test('after a logout nothing is left, and a late reply does not log in again', () => {
  const { user, getPermissionList } = start();
  user.setUserInfo(login).save();
  user.logOut();
  // A second logout, with nobody logged in, must do no harm.
  user.logOut();
  // Without a person the setters and both saves return at once; the new start at the end shows
  // that nothing was written.
  user.setStallName('新名').setAddress('x').setLocation(1, 2).save().saveShopList([1]);
  expect(user.getUserInfo()).toBeUndefined();
  expect([user.getRoles(), user.getPersonId(), user.getStallName(), user.getBusinessHours()]).toEqual([
    [],
    0,
    '',
    undefined,
  ]);
  expect(getPermissionList()).toEqual([]);
  expect(start().user.fetch().getUserInfo()).toBeUndefined();
});

test('codes that a reply sends as texts are numbers', () => {
  const { user } = start();
  user.setUserInfo({ ...login, stallId: '9', type: '2', saleType: '3', marketType: null });
  expect([user.getStallId(), user.getStallType(), user.getStallSaleType()]).toEqual([9, 2, 3]);
  expect(user.getUserInfo()?.marketType).toBe(0);
});

test('a changed name is a new record, and half a location is none', () => {
  const { user } = start();
  const before = user.setUserInfo(login).getUserInfo();
  user.setLocation('', 30.1);
  // An empty longitude leaves the very same object in place, so screens that compare records see
  // no change.
  expect(user.getUserInfo()).toBe(before);
  user.setStallName('新名').setLocation(120, 30.1);
  expect(user.getUserInfo()).toEqual({
    ...before,
    stallName: '新名',
    location: { longitude: 120, latitude: 30.1 },
  });
  // The setters copy the record, so whoever holds the earlier one keeps the old name.
  expect(before?.stallName).toBe('李记果行');
  // The location, too, goes inside `userInfo` and adds no field to the instance.
  expect(Object.keys(user)).toEqual(['userInfo']);
});

test("a sales clerk's marks belong to the business day and are dropped with the next", async () => {
  // Month 4 is May. The stall's day starts at 5, so 3:00 on 10 May less five hours is 22:00 on
  // Saturday 9 May, and the marks go under that day.
  jest.useFakeTimers({ now: new Date(2026, 4, 10, 3) });
  const { user, storage } = start();
  user.setUserInfo({ ...login, roles: ['stall_saler'] });
  await Promise.all([user.setBuyerShared(71), user.setBuyerShared(72), user.setBuyerShared(71)]);
  expect(await user.getBuyerSharedData()).toEqual({ 'Sat May 09 2026': { 71: 71, 72: 72 } });
  // Three calls but two writes: buyer 71 is already marked the second time, and the method returns
  // before writing.
  expect(storage.setText).toHaveBeenCalledTimes(2);

  // 5:00 less five hours is midnight on 10 May, the first moment of the next business day. Its
  // first mark replaces the record of 9 May.
  jest.setSystemTime(new Date(2026, 4, 10, 5));
  await user.setBuyerShared(73);
  expect(await user.getBuyerSharedData()).toEqual({ 'Sun May 10 2026': { 73: 73 } });
  expect(mockCustomerCreditShare).not.toHaveBeenCalled();

  // Now the owner role decides, so the mark goes to the backend and the record on the device stays
  // as it was, though person and stall are the same.
  user.setUserInfo({ ...login, roles: ['stall_owner', 'stall_saler'] });
  await user.setBuyerShared(74);
  expect(mockCustomerCreditShare).toHaveBeenCalledWith({ buyerUid: 74 });
  expect(await user.getBuyerSharedData()).toEqual({ 'Sun May 10 2026': { 73: 73 } });
  jest.useRealTimers();
});
