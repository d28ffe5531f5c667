/*
 * Runs the red-dot actions against a real store and the real note in storage. Each test marks or
 * clears dots, then opens the app again with a new store, so whatever dots() still returns was
 * read back from the note. Before each test the note is removed first and the user set next,
 * because start() already reads both.
 */
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { UserInfoManager } from '@/login/UserInfoManager';
import { storage } from '@/platform/storage';
import { clearNoviceWithKey, initialNovice, initialVersion_390_Novice } from './noviceActions';

const KEY = 'noviceSaveKey_3110';
let store: AppStore;

/** The app is opened again. */
async function start() {
  store = (await createAppStore()).store;
  store.dispatch(initialNovice());
}
const dots = () =>
  Object.entries(store.getState().novice)
    .filter(([name, isShown]) => isShown && name !== 'isNewVersionFirst')
    .map(([name]) => name);

beforeEach(async () => {
  // Must precede start(), which would otherwise take up the dots left by the test before.
  storage.remove(KEY);
  UserInfoManager.getInstance().setUserInfo({ type: 2 });
  await start();
});

it('shows the dots of a new version until the last entry has been opened, and never again', async () => {
  // Nothing is noted yet, so this returns early and must not create a note. A note written here
  // would stop the next dispatch from marking the new dots.
  store.dispatch(clearNoviceWithKey('manage_daily_price'));
  expect(storage.getText(KEY)).toBeUndefined();
  store.dispatch(initialVersion_390_Novice());
  expect(dots()).toEqual(['tabBar_manage', 'manage_daily_price']);
  await start();
  expect(dots()).toEqual(['tabBar_manage', 'manage_daily_price']);
  store.dispatch(clearNoviceWithKey('manage_daily_price'));
  expect(dots()).toEqual([]);
  // The note still exists with every dot set to false, so its text isn't empty and the version
  // isn't marked a second time.
  store.dispatch(initialVersion_390_Novice());
  await start();
  expect(dots()).toEqual([]);
});

it('keeps the dot of the tab while another entry has one', async () => {
  storage.setText(KEY, '{"tabBar_manage":true,"manage_shipper":true,"manage_daily_price":true}');
  await start();
  store.dispatch(clearNoviceWithKey('manage_daily_price'));
  expect(dots()).toEqual(['tabBar_manage', 'manage_shipper']);
  await start();
  expect(dots()).toEqual(['tabBar_manage', 'manage_shipper']);
});

it('has no dots for damaged notes, which stay, nor in the smallest edition, which removes them', async () => {
  // Damaged text still counts as a note, so nothing new is marked over it.
  storage.setText(KEY, '{dots');
  store.dispatch(initialVersion_390_Novice());
  await start();
  expect([dots(), storage.getText(KEY)]).toEqual([[], '{dots']);
  UserInfoManager.getInstance().setUserInfo({ type: 1 });
  await start();
  expect([dots(), storage.getText(KEY)]).toEqual([[], undefined]);
});
