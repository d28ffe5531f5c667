/*
 * Checks the key clips among the app's sounds by walking through their MP3 frames, which gives
 * each clip's length without decoding it.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '..', '..', 'app/common/resources/sounds');
const bitRates = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];

/** Seconds of a clip at 44.1 kHz, from its frames; the first one only describes the file. */
function lengthOf(file: string): number {
  const data = readFileSync(join(folder, file));
  let frames = 0;
  for (let at = 0; at + 4 <= data.length; frames++) {
    if (data.readUInt16BE(at) !== 0xfffb) throw new Error(`${file} isn't a plain MP3 file`);
    const third = data.readUInt8(at + 2);
    // The bit rate and the padding bit give the frame's size, and so the start of the next: 64
    // kbit/s takes 208 bytes, or 209 with padding.
    at += Math.floor((144 * 1000 * (bitRates[third >> 4] ?? 0)) / 44100) + ((third >> 1) & 1);
  }
  return ((frames - 1) * 1152) / 44100;
}

const clips = readdirSync(folder).filter((file) => file.endsWith('.mp3'));
const prompts = ['repay.mp3', 'booking.mp3', 'voice_ding.mp3'];

it('has a clip for every key that is short enough for fast typing', () => {
  const keys = clips.filter((file) => !prompts.includes(file));
  expect(keys).toHaveLength(14);
  // Comparing the list itself with an empty one makes a failure name the clips.
  expect(keys.filter((file) => !(lengthOf(file) > 0.15 && lengthOf(file) < 0.4))).toEqual([]);
});
