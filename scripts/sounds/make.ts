import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { speak, speakWithin } from './speech';
import { bell, level, loudness, mix, rate, soften, type Wave } from './wave';

// Makes the clips of the counter again:  npx tsx scripts/sounds/make.ts
// It needs espeak-ng and ffmpeg. Run it only when a clip changes; the results are committed.

const folder = join(__dirname, '..', '..', 'app/common/resources/sounds');

/** Longest speech in a key's clip; the file adds a little at its end. */
const keyLength = 0.345;
const keyLoudness = -15;
const promptLoudness = -17;

const keys: Readonly<Record<string, string>> = {
  num0: 'ling2',
  num1: 'yi1',
  num2: 'er4',
  num3: 'san1',
  num4: 'si4',
  num5: 'wu3',
  num6: 'liu4',
  num7: 'qi1',
  num8: 'ba1',
  num9: 'jiu3',
  point: 'dian3',
  delete: 'shan1 chu2',
  clean: 'qing1 kong1',
  add: 'jia1',
};

const prompts: Readonly<Record<string, () => Wave>> = {
  // Money came in: three rising bells, then the words 收到还款.
  repay: () =>
    mix([
      [0, bell(784, 0.7, 0.5)],
      [0.1, bell(1047, 0.7, 0.5)],
      [0.2, bell(1319, 1, 0.6)],
      [0.62, level(speak('shou1 dao4 huan2 kuan3', 165), promptLoudness)],
    ]),
  // A reserved order came in: a door bell, then the words 新的预订.
  booking: () =>
    mix([
      [0, bell(1319, 0.8, 0.6)],
      [0.24, bell(1047, 1.1, 0.6)],
      [0.72, level(speak('xin1 de5 yu4 ding4', 165), promptLoudness)],
    ]),
  // A buyer's phone is to be bound: one clear "ding".
  voice_ding: () =>
    mix([
      [0, bell(1568, 0.9, 0.7)],
      [0, bell(2349, 0.6, 0.2)],
    ]),
};

function write(name: string, wave: Wave): void {
  const samples = Buffer.from(Float64Array.from(wave).buffer);
  execFileSync(
    'ffmpeg',
    [
      ...['-v', 'error', '-y', '-f', 'f64le', '-ar', `${rate}`, '-ac', '1', '-i', 'pipe:0'],
      ...[
        '-c:a',
        'libmp3lame',
        '-b:a',
        '64k',
        '-id3v2_version',
        '0',
        '-fflags',
        '+bitexact',
        '-flags:a',
        '+bitexact',
      ],
      join(folder, `${name}.mp3`),
    ],
    { input: samples },
  );
  console.log(`${name.padEnd(11)} ${(wave.length / rate).toFixed(3)} s  ${loudness(wave).toFixed(1)} dB`);
}

for (const [name, pinyin] of Object.entries(keys)) {
  write(name, soften(level(speakWithin(pinyin, keyLength), keyLoudness), 0.001, 0.02));
}
for (const [name, make] of Object.entries(prompts)) {
  write(name, soften(level(make(), promptLoudness), 0.001, 0.05));
}
