/*
 * Draws the pictures of voice input and playback as one flat list. Many buttons come from two
 * helpers: quiet gives a large disc with a shape on it, speaking a smaller disc with two rings
 * around it. Both hand the shape to line, so it can be an icon name such as 'microphone' or a path
 * such as the cross.
 */
import { green, grey6, grey9, greyA, greyE, paleGreen, paleRed, red, white } from '../colours';
import { circle, common, disc, line, marked, pictures, ring, scale } from '../shapes';

const cross = 'M6 6l12 12M18 6l-12 12';

/** A round button that sends out rings while somebody speaks. */
function speaking(colour: string, shape: string): string {
  // The rings fade outwards, from 0.6 to 0.3. The outer one has radius 10.6 and width 1, so it
  // ends at 11.1; the inner one starts at 8.4, which leaves a gap around the disc of 7.2.
  const rings = `<g opacity=".3">${ring(colour, 10.6, 1)}</g><g opacity=".6">${ring(colour, 8.9, 1)}</g>`;
  return `${rings}${circle(colour, 7.2)}${scale(0.4, line(shape, white, 2.6))}`;
}

/**
 * The disc's radius equals that of the outer ring in speaking, so the two looks of a button take
 * up nearly the same space.
 */
function quiet(background: string, shape: string, colour: string): string {
  return `${circle(background, 10.6)}${scale(0.52, line(shape, colour, 2.3))}`;
}

export const voice = [
  // The talk button, the largest one of the app.
  ...pictures(
    { folder: common, size: 112 },
    {
      speakBtnImg: quiet(green, 'microphone', white),
      speakingImg: speaking(green, 'microphone'),
    },
  ),
  ...pictures(
    { folder: common, size: 48 },
    { speakToOrderImg: marked(line('clipboard-text', green), line('microphone', green, 3.4)) },
  ),
  ...pictures(
    { folder: common, size: 64 },
    {
      speakImg: quiet(paleGreen, 'microphone', green),
      editSpeakImg: quiet(paleGreen, 'pencil', green),
      editSpeakingImg: speaking(green, 'pencil'),
      closeSpeakImg: quiet(greyE, cross, grey6),
      closeSpeakingImg: speaking(red, cross),
    },
  ),
  ...pictures(
    { folder: common },
    {
      playImg: `${circle(green)}<path d="M10 8.2v7.6l6 -3.8z" fill="#fff" stroke="#fff" stroke-width="1.4" stroke-linejoin="round"/>`,
      iconAsrByKeyboard: line('keyboard', grey6),
      iconAsrByKeyboardFocus: line('keyboard', green),
      iconAsrByAudio: line('microphone', grey6),
      iconAsrByText: line('text-recognition', grey6),
      iconAudioRecordOn: quiet(paleGreen, 'microphone', green),
      iconAudioRecordOff: quiet(paleRed, 'microphone-off', red),
      iconCycle: line('refresh', grey6),
      audioOrder: line('microphone', green),
      fastOrderImg: marked(
        line('clipboard-text', green),
        `<path d="M14 1L4 14h7l-1 9l10 -13h-7z" fill="${green}"/>`,
        0.55,
      ),
      cashGaryHorn: line('volume', grey9),
    },
  ),
  ...pictures({ folder: `${common}/card` }, { batchTips: disc(greyA, 'M12 11v7M12 6v.01') }),
];
