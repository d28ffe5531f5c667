/*
 * Recognises speech with the browser's own recogniser. Each `start` makes a new one in `record`,
 * whose closure holds the text, failure and times of that recording, so every event can carry its
 * number without a queue. `onresult` and `onerror` only collect; `onend` sends the one final
 * result or error. The recordings share the listeners and `stopRecording`, which stops the current
 * one.
 */
import {
  NOT_SUPPORTED,
  type RecognizerError,
  type RecognizerListeners,
  type RecognizerResult,
  type SpeechRecognizer,
} from './types';

export type { RecognizerError, RecognizerListeners, RecognizerResult, SpeechRecognizer } from './types';

/** What this door uses of the browser's recogniser, which the language's own types don't know. */
interface BrowserRecognition {
  lang: string;
  continuous: boolean;
  interimResults: boolean;
  onresult: ((event: { results: ArrayLike<ArrayLike<{ transcript: string }>> }) => void) | null;
  onerror: ((event: { error: string }) => void) | null;
  onend: (() => void) | null;
  start(): void;
  stop(): void;
}

/**
 * Some browsers offer the recogniser only under the prefixed name, others not at all, so both are
 * optional.
 */
type BrowserWindow = Window & {
  SpeechRecognition?: new () => BrowserRecognition;
  webkitSpeechRecognition?: new () => BrowserRecognition;
};

const findRecognition = () => {
  const { SpeechRecognition, webkitSpeechRecognition } = window as BrowserWindow;
  return SpeechRecognition ?? webkitSpeechRecognition;
};

/** The others mean that nothing was said, which is a result too. */
const failures: Readonly<Record<string, string>> = {
  'not-allowed': '没有麦克风权限',
  'service-not-allowed': '浏览器不允许语音识别',
  'audio-capture': '没有找到麦克风',
  network: '语音识别服务连接失败',
  'language-not-supported': '浏览器不支持中文语音识别',
};

const listeners = new Set<RecognizerListeners>();
const sendResult = (result: RecognizerResult) => {
  for (const listener of [...listeners]) listener.onRecognizerResult(result);
};
const sendError = (error: RecognizerError) => {
  for (const listener of [...listeners]) listener.onRecognizerError(error);
};

let stopRecording: (() => void) | undefined;

function record(Recognition: new () => BrowserRecognition, recording: number): void {
  const recognition = new Recognition();
  recognition.lang = 'zh-CN';
  recognition.continuous = true;
  recognition.interimResults = true;
  // Times come from `performance.now()`, which a change of the system clock doesn't disturb.
  const began = performance.now();
  let ended: number | undefined;
  let text = '';
  let failure: RecognizerError | undefined;

  // Sends nothing itself: the recogniser may still deliver its last words, and the answer follows
  // in `onend`. Clearing `stopRecording` first makes a second stop do nothing.
  const stop = () => {
    stopRecording = undefined;
    ended ??= performance.now();
    recognition.stop();
  };
  // `results` holds all pieces of the session so far, so the text is built anew each time and not
  // appended to: "三斤" and "苹果" give "三斤苹果". The first alternative of each piece is taken.
  recognition.onresult = ({ results }) => {
    text = Array.from(results, (alternatives) => alternatives[0].transcript).join('');
    for (const listener of [...listeners]) listener.onRecognizerDwaResult?.({ recording, result: text });
  };
  // Only noted here, because the end event still follows an error; sending at once would give the
  // recording two outcomes. An error outside the table, such as "no-speech", leaves an ordinary
  // result with whatever text there is.
  recognition.onerror = ({ error }) => {
    if (error in failures) failure = { recording, message: failures[error], errorCode: error };
  };
  // The comparison matters when a newer recording has already put its own function there: the late
  // end of the old one must not take away the way to stop the new one.
  recognition.onend = () => {
    // It also ends by itself, after a silence.
    if (stopRecording === stop) stopRecording = undefined;
    // The duration runs to the stop, not to the last words: begun at 1,000, stopped at 4,000 and
    // ended at 4,600 gives 3,000 ms. Without a stop it would be 3,600. Empty text becomes
    // undefined, the sign that nothing was understood.
    if (failure) sendError(failure);
    else sendResult({ recording, duration: (ended ?? performance.now()) - began, result: text || undefined });
  };
  recognition.start();
  // Set only after `start` has returned: if that throws, no stop function is left behind for a
  // recording that never ran.
  stopRecording = stop;
}

export const Asr: SpeechRecognizer = {
  // The browser's recogniser knows its service.
  init: () => undefined,

  async hasPermission() {
    // Without a recogniser there is no use in asking for the microphone; `start` then reports
    // `NOT_SUPPORTED`.
    if (!findRecognition()) return true;
    const { state } = await navigator.permissions.query({ name: 'microphone' as PermissionName });
    return state === 'granted';
  },

  async requestPermission() {
    // The stream is opened only to make the browser ask the user, and its tracks are stopped at
    // once, or the microphone would stay in use. A refusal rejects the promise.
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    for (const track of stream.getTracks()) track.stop();
  },

  async start(recording) {
    const Recognition = findRecognition();
    if (Recognition) record(Recognition, recording);
    else sendError({ ...NOT_SUPPORTED, recording });
  },

  async stop() {
    stopRecording?.();
  },

  listen(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
