/*
 * Runs the alias manager and the message helpers against a fake push service. The aliases set is
 * the memory of that service: the fake calls read and change it, and the tests compare it with
 * what should be left. The manager is one instance for all tests, so listeners have to be taken
 * away again.
 */
import { createHash } from 'node:crypto';
import { AliyunPush } from '@/platform/push';
import { AliyunPushManager } from './AliyunPushManager';
import { createUserMessageModel, isMessageCenterNote } from './pushMessages';

const platform = { isiOS: false, isAndroid: true };
// Getters read the object at each access, so a test can change the platform after the modules have
// loaded.
jest.mock('@/platform/flags', () => ({
  get isiOS() {
    return platform.isiOS;
  },
  get isAndroid() {
    return platform.isAndroid;
  },
}));
// The object stays the same one throughout; its methods are filled in before each test.
jest.mock('@/platform/push', () => ({ AliyunPush: {} }));

const manager = AliyunPushManager.getInstance();
const md5 = (text: string) => createHash('md5').update(text).digest('hex');
const done = { isSuccess: true };

/** The aliases that the service has for this device. */
let aliases: Set<string>;
/**
 * The alias that the service refuses to remove.
 */
let stuck: string;

beforeEach(() => {
  Object.assign(platform, { isiOS: false, isAndroid: true });
  aliases = new Set();
  stuck = '';
  jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(AliyunPush, {
    listAlias: jest.fn(async () => ({ ...done, aliasList: [...aliases].join(',') })),
    addAlias: jest.fn(async (alias: string) => {
      // Puts off the change, so that overlapping calls could mix if the manager did not keep them
      // in order.
      await null;
      aliases.add(alias);
      return done;
    }),
    removeAlias: jest.fn(async (alias: string) => {
      // A refusal is a resolved result, not a rejected promise.
      if (alias === stuck) return { isSuccess: false, errorMsg: 'busy' };
      aliases.delete(alias);
      return done;
    }),
  });
});

test('new aliases replace the old ones, by their digests', async () => {
  await manager.setAlias(['12_34_OFFLINE', '商行']);
  expect([...aliases]).toEqual([md5('12_34_OFFLINE'), md5('商行')]);
  await manager.setAlias([]);
  expect([...aliases]).toEqual([]);
});

test('a logout right after a login leaves no alias behind', async () => {
  // Neither call is awaited, so both may still be under way when the removal is asked for.
  void manager.setAlias(['a', 'b']);
  void manager.setAlias(['c', 'd']);
  await manager.removeAlias();
  expect([...aliases]).toEqual([]);
});

test('who waits for the removal hears of it when no alias is left', async () => {
  const removed = jest.fn();
  await manager.removeAlias(removed);
  expect(removed).toHaveBeenCalledTimes(1);

  // Put straight into the service, so the manager has to ask for the list to find them.
  aliases = new Set(['a', 'b', 'c']);
  stuck = 'b';
  await manager.removeAlias(removed);
  // The refusal of b does not keep c from being removed, but the callback stays silent.
  expect([...aliases]).toEqual(['b']);
  expect(removed).toHaveBeenCalledTimes(1);

  stuck = '';
  await manager.removeAlias(removed);
  expect(removed).toHaveBeenCalledTimes(2);
});

test('silent messages arrive parsed, until their listener is taken away', () => {
  const heard: ((record: object) => void)[] = [];
  AliyunPush.listen = (_event, listener) => {
    heard.push(listener as (record: object) => void);
    return () => heard.splice(heard.indexOf(listener as (record: object) => void), 1);
  };
  const first = jest.fn();
  const second = jest.fn();
  manager.addReceiveCustomMsgListener(first);
  manager.addReceiveCustomMsgListener(second);
  for (const content of ['{"type":"OFFLINE"}', '[1]', 'abc', '5', undefined]) heard[0]({ content });
  // Arrays pass as they are; broken JSON, a bare number and a missing text each become an empty
  // object.
  expect(first.mock.calls).toEqual([[{ type: 'OFFLINE' }], [[1]], [{}], [{}], [{}]]);

  manager.removeMsgListener(first);
  expect(heard).toHaveLength(1);
  Object.assign(platform, { isiOS: true, isAndroid: false });
  // Its listener was added under Android, yet the text is now found in body.
  heard[0]({ body: '{"code":6011}' });
  expect(second.mock.calls).toEqual([[{ code: 6011 }]]);
  manager.removePushCallback();
  expect(heard).toEqual([]);
});

// Android carries the type as JSON inside extra, iOS on the notification itself, where extra does
// not count.
test.each([
  [false, { extra: '{"type":"messageCenter_repay"}' }, true],
  [false, { extra: '{"type":"other"}' }, false],
  [false, {}, false],
  [true, { type: 'messageCenter_repay' }, true],
  [true, { extra: '{"type":"messageCenter_repay"}' }, false],
])('iOS %s: %j belongs to the message centre: %s', (isiOS, notification, belongs) => {
  platform.isiOS = isiOS;
  expect(isMessageCenterNote(notification)).toBe(belongs);
  expect(createUserMessageModel(notification).contentModel).toMatchObject(notification);
});
