import type { ImageSourcePropType } from 'react-native';
import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { openLayer } from '@/common/component/layers/layers';
import { ResultBox } from './ResultBox';
import { TextToast, type ToastPosition } from './TextToast';

type Callback = () => void;

const textToast = createSingleLayer('toast');

function hide(): void {
  textToast.hide();
}

const LONG = 3000;

/** What has to be read whatever is said meanwhile: it stays above it. */
const kept = new Set<string>();

function showText(
  said: string,
  callback: Callback | undefined,
  duration: number,
  { position = 'center' as ToastPosition, offset = 0 } = {},
): void {
  hide();
  const text = [...new Set([...kept, said])].join('\n');
  const lastsFor = kept.size > 0 ? LONG : duration;
  // A message without words would be an empty dark spot.
  if (/\S/.test(text)) {
    textToast.show(<TextToast {...{ text, position, offset }} duration={lastsFor} />, { lastsFor });
  }
  // The caller's next step doesn't depend on whether another toast has taken the place by then.
  if (callback) setTimeout(callback, duration);
}

function showKept(text: string): void {
  kept.add(text);
  setTimeout(() => kept.delete(text), LONG);
  showText(text, undefined, LONG);
}

function showBox(
  text: string,
  callback: Callback | undefined,
  duration: number,
  icon?: ImageSourcePropType,
): void {
  const box = openLayer('toast', <ResultBox text={text} icon={icon} />);
  setTimeout(() => {
    box.close();
    callback?.();
  }, duration);
}

export interface ToastLook {
  /** How long texts stay, in milliseconds. */
  duration: number;
  /** Stand above the words of results. */
  icons?: Record<'success' | 'warning' | 'error', ImageSourcePropType>;
}

/**
 * Short messages above everything else. There is at most one text toast: a new one takes its place, but for what is
 * `showKept`.
 */
export const createToast = ({ duration, icons }: ToastLook) => ({
  show: (text: string, callback?: Callback) => showText(text, callback, duration),
  showOffset: (text: string, offset: number, callback?: Callback) =>
    showText(text, callback, duration, { offset }),
  showLong: (text: string, callback?: Callback) => showText(text, callback, LONG),
  showKept,
  showBottom: (text: string, callback?: Callback) =>
    showText(text, callback, duration, { position: 'bottom' }),
  showTop: (text: string, callback?: Callback) => showText(text, callback, duration, { position: 'top' }),
  hide,
  showSuccess: (text: string, callback?: Callback) => showBox(text, callback, 2000, icons?.success),
  showWarning: (text: string, callback?: Callback) => showBox(text, callback, 2000, icons?.warning),
  showError: (text: string, callback?: Callback) => showBox(text, callback, 2000, icons?.error),
  showLongSuccess: (text: string, callback?: Callback) => showBox(text, callback, 2500, icons?.success),
});

export const Toast = createToast({ duration: 2000 });
