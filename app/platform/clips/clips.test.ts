/*
 * Checks how `playClip` makes, reuses and drops its players. The mocked expo-audio keeps each
 * player in `made`, in the order of creation, and `tell` plays the part of the status events.
 */
import { createAudioPlayer } from 'expo-audio';
import { playClip } from '.';

type Status = { didJustFinish?: boolean; error?: string };

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));

const made: { play: jest.Mock; remove: jest.Mock; tell: (status: Status) => void }[] = [];

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(createAudioPlayer).mockImplementation(() => {
    const player = {
      tell: (_: Status): void => undefined,
      play: jest.fn(),
      pause: jest.fn(),
      seekTo: jest.fn(async () => undefined),
      remove: jest.fn(),
      addListener: (_: string, listener: (status: Status) => void) => {
        player.tell = listener;
      },
    };
    made.push(player);
    return player as never;
  });
});

test('quick calls sound over one another, later ones take a player that is done', async () => {
  playClip('num1');
  playClip('num1');
  expect(made).toHaveLength(2);
  // Rewinding waits for `seekTo`, so the player is ready again only some microtasks later.
  made[0].tell({ didJustFinish: true });
  await Promise.resolve();
  await Promise.resolve();
  playClip('num1');
  playClip('num2');
  expect(made).toHaveLength(3);
  expect(made[0].play).toHaveBeenCalledTimes(2);
  made[1].tell({ error: 'no such file' });
  // The first player is still sounding and the second was removed after its error, so a fourth is
  // made.
  playClip('num1');
  expect(made[1].remove).toHaveBeenCalled();
  expect(made).toHaveLength(4);
});
