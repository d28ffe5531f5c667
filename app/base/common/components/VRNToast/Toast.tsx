import { type Layer, openLayer } from '../../../../common/component/layers/layers';
import { ResultBox } from './ResultBox';
import { TextToast, type ToastPosition } from './TextToast';

type Callback = () => void;

let textToast: Layer | null = null;
let hideTimer: ReturnType<typeof setTimeout> | undefined;

function hide(): void {
  clearTimeout(hideTimer);
  textToast?.close();
  textToast = null;
}

function showText(
  text: string,
  callback: Callback | undefined,
  { duration = 2000, position = 'center' as ToastPosition, offset = 0 } = {},
): void {
  hide();
  // A message without words would be an empty dark spot.
  if (text) {
    textToast = openLayer(
      'toast',
      <TextToast text={text} position={position} offset={offset} duration={duration} />,
    );
    hideTimer = setTimeout(hide, duration);
  }
  // The caller's next step doesn't depend on whether another toast has taken the place by then.
  if (callback) setTimeout(callback, duration);
}

function showBox(text: string, callback?: Callback, duration = 2000): void {
  const box = openLayer('toast', <ResultBox text={text} />);
  setTimeout(() => {
    box.close();
    callback?.();
  }, duration);
}

/** Short messages above everything else. There is at most one text toast: a new one takes its place. */
export const Toast = {
  show: (text: string, callback?: Callback) => showText(text, callback),
  showOffset: (text: string, offset: number, callback?: Callback) => showText(text, callback, { offset }),
  showLong: (text: string, callback?: Callback) => showText(text, callback, { duration: 3000 }),
  showBottom: (text: string, callback?: Callback) => showText(text, callback, { position: 'bottom' }),
  showTop: (text: string, callback?: Callback) => showText(text, callback, { position: 'top' }),
  hide,
  showSuccess: (text: string, callback?: Callback) => showBox(text, callback),
  showWarning: (text: string, callback?: Callback) => showBox(text, callback),
  showError: (text: string, callback?: Callback) => showBox(text, callback),
  showLongSuccess: (text: string, callback?: Callback) => showBox(text, callback, 2500),
};
