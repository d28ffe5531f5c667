import { execFileSync } from 'node:child_process';
import { even, highPass, lift, rate, trim, type Wave } from './wave';

/**
 * The synthesiser's Mandarin reads pinyin with tone numbers. This speaker has a wide range of pitch, so
 * that the four tones are told apart even in a third of a second.
 */
const speaker = 'cmn-latn-pinyin+Annie';

/** Speech as a small speaker in a loud hall needs it: no rumble, clear consonants. */
const forTheHall = (wave: Wave) => trim(even(lift(highPass(wave, 180), 2800, 4)));

/** Speaks pinyin at a speed in words a minute. */
export function speak(pinyin: string, speed: number): Wave {
  const file = execFileSync('espeak-ng', ['-v', speaker, '-s', `${speed}`, '-g', '0', '--stdout', pinyin]);
  const raw = execFileSync(
    'ffmpeg',
    ['-v', 'error', '-i', 'pipe:0', '-ac', '1', '-ar', `${rate}`, '-f', 'f64le', 'pipe:1'],
    { input: file, maxBuffer: 1 << 27 },
  );
  return forTheHall(new Float64Array(raw.buffer.slice(raw.byteOffset, raw.byteOffset + raw.length)));
}

/** Speaks as calmly as `longest` seconds allow. */
export function speakWithin(pinyin: string, longest: number): Wave {
  for (let speed = 150; speed <= 440; speed += 5) {
    const wave = speak(pinyin, speed);
    if (wave.length <= longest * rate) return wave;
  }
  throw new Error(`"${pinyin}" doesn't fit into ${longest} s`);
}
