/*
 * Follows the aliases of this device through the life of the home page. The push service is
 * replaced by a set that its three mocked calls read and change, so a test compares what is
 * registered in the end and not the calls. Registration isn't awaited by the hook, hence the
 * waiting for the set to reach a size.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { appContext } from '@/core/context/appContext';
import { createAppStore } from '@/core/store/createAppStore';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { AliyunPush } from '@/platform/push';
import { getPushAliases } from './getPushAliases';
import { usePushes } from './usePushes';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

const user = UserInfoManager.getInstance();
const CASHIER = { accessToken: 'token', stallId: 12, personId: 34, roles: ['stall_cashier'] };
const OWNER = { ...CASHIER, roles: ['stall_owner'] };
const navigation = {} as never;

/** Those that the service has for this device. */
let aliases: Set<string>;
/**
 * Gives work that nobody awaits time to finish, for the case where nothing is expected to change
 * and there is nothing to wait for.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));

beforeEach(() => {
  // One alias is there from the start, so a test also shows whether foreign ones are cleared away.
  aliases = new Set(['left by another login']);
  user.setUserInfo(OWNER);
  const done = { isSuccess: true };
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest
    .spyOn(AliyunPush, 'listAlias')
    .mockImplementation(async () => ({ ...done, aliasList: [...aliases].join(',') }));
  jest.spyOn(AliyunPush, 'addAlias').mockImplementation(async (alias) => {
    aliases.add(alias);
    return done;
  });
  jest.spyOn(AliyunPush, 'removeAlias').mockImplementation(async (alias) => {
    aliases.delete(alias);
    return done;
  });
});

async function openHome() {
  const { store } = await createAppStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(() => usePushes({ navigation }), { wrapper });
}

test('the aliases name the stall and the person; owners have one in common', () => {
  const own = ['12_34_messageCenter', '12_34finish_config', '12_34_OFFLINE'];
  expect(getPushAliases()).toEqual([...own, 'messageCenterStallOwner']);
  user.setUserInfo(CASHIER);
  expect(getPushAliases()).toEqual(own);
});

test('the aliases follow the stall, and go with the home page', async () => {
  const { result, unmount } = await openHome();
  // The hook returns the start; until it is called no alias is set.
  act(() => result.current());
  // Three of the person's own and the one shared by owners. The foreign alias must be gone, or
  // there would be five.
  await waitFor(() => expect(aliases.size).toBe(4));
  const before = [...aliases];
  // Stall and role change together, so all four old aliases have to go and three new ones come.
  user.setUserInfo({ ...CASHIER, stallId: 13 });
  deviceEvents.emit('SWITCH_STALL_NOTICE');
  await waitFor(() => expect(aliases.size).toBe(3));
  expect(before.some((alias) => aliases.has(alias))).toBe(false);
  unmount();
  await waitFor(() => expect(aliases.size).toBe(0));
});

test('nothing is registered before the consent, nor for whom the login has ended', async () => {
  const { result } = await openHome();
  // Before the start nobody listens to this event, so even the foreign alias stays.
  deviceEvents.emit('SWITCH_STALL_NOTICE');
  await settle();
  expect([...aliases]).toEqual(['left by another login']);
  appContext.accessToken = '';
  // Without an access token the start only removes aliases and registers none.
  act(() => result.current());
  await waitFor(() => expect(aliases.size).toBe(0));
});
