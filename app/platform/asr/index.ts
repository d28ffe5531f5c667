/*
 * Connects the native speech module to any number of listeners. The module's answers don't say
 * which recording they belong to, so `start` puts each number into the queue `unanswered`, and
 * every final result or error takes the oldest one out. All of it rests on one answer per
 * recording, given in the order of the starts.
 */
import { nativeModule } from '../nativeModule';
import { onNativeEvent } from '../onNativeEvent';
import {
  NOT_SUPPORTED,
  type RecognizerError,
  type RecognizerListeners,
  type RecognizerResult,
  type SpeechRecognizer,
} from './types';

export type { RecognizerError, RecognizerListeners, RecognizerResult, SpeechRecognizer } from './types';

interface NativeRecognizer {
  init(appId: string): unknown;
  hasPermission(): Promise<boolean>;
  requestPermission(): unknown;
  start(): unknown;
  stop(): unknown;
}

declare module '../deviceEvents' {
  interface DeviceEvents {
    onRecognizerResult: unknown;
    onRecognizerDwaResult: unknown;
    onRecognizerError: unknown;
  }
}

const native = nativeModule<NativeRecognizer>('Asr');

const fieldsOf = (payload: unknown): Readonly<Record<string, unknown>> =>
  typeof payload === 'object' && payload !== null ? { ...payload } : {};

/**
 * A payload that isn't an object reads as a duration of 0 without a result; a duration that comes
 * as text, such as "1200", becomes 1200.
 */
function readResult(payload: unknown): RecognizerResult {
  const { duration, result } = fieldsOf(payload);
  return { duration: Number(duration) || 0, result: typeof result === 'string' ? result : undefined };
}

/**
 * The code always leaves here as a string: 10118 from the module reaches the listeners as "10118",
 * so a comparison with the number would fail.
 */
function readError(payload: unknown): RecognizerError {
  const { message, errorCode } = fieldsOf(payload);
  return { message: String(message ?? ''), errorCode: String(errorCode ?? '') };
}

const listeners = new Set<RecognizerListeners>();

/** Recordings without their last word yet. The module gives it in their order and names none of them. */
let unanswered: number[] = [];
let lastStop = 0;
/** Milliseconds after which an answer won't come any more. */
const LONGEST_ANSWER = 15_000;

/**
 * Takes the number out once, before the loop, so that all listeners get the same one. The loop
 * runs over a copy, because a listener may add or remove listeners while it is called.
 */
function fail(error: RecognizerError): void {
  const recording = unanswered.shift();
  for (const listener of [...listeners]) listener.onRecognizerError({ ...error, recording });
}

let isWatching = false;

/** All the time: an answer that nobody waits for any more must not be taken for the next one. */
function watch(): void {
  if (isWatching) return;
  isWatching = true;
  // The number is taken out even when nobody listens. With 1 and 2 started, the first answer goes
  // to 1 and leaves [2] for the next.
  onNativeEvent('Asr', 'onRecognizerResult', (payload) => {
    const result = { ...readResult(payload), recording: unanswered.shift() };
    for (const listener of [...listeners]) listener.onRecognizerResult(result);
  });
  // Interim text belongs to the recording started last, so the number is read from the end of the
  // queue and stays in it.
  onNativeEvent('Asr', 'onRecognizerDwaResult', (payload) => {
    const interim = { ...readResult(payload), recording: unanswered.at(-1) };
    for (const listener of [...listeners]) listener.onRecognizerDwaResult?.(interim);
  });
  onNativeEvent('Asr', 'onRecognizerError', (payload) => fail(readError(payload)));
}

export const Asr: SpeechRecognizer = {
  init(appId) {
    native?.init?.(appId);
  },

  // Without a recogniser there is nothing to ask the user for.
  hasPermission: async () => (native?.hasPermission ? native.hasPermission() : true),

  async requestPermission() {
    await native?.requestPermission?.();
  },

  async start(recording) {
    watch();
    // An answer that never came would shift all later ones by one recording. If 1 is left over and
    // 2 starts 16,000 ms after the last stop, the queue becomes [2] and the next answer goes to 2;
    // after 15,000 ms or less, 1 is still waited for.
    if (Date.now() - lastStop > LONGEST_ANSWER) unanswered = [];
    // Queued before the start, since an answer, or `fail` just below, takes the number out again.
    unanswered.push(recording);
    if (native?.start) await native.start();
    else fail(NOT_SUPPORTED);
  },

  async stop() {
    lastStop = Date.now();
    await native?.stop?.();
  },

  listen(listener) {
    watch();
    listeners.add(listener);
    // Removes only this listener; the native events stay watched, so the queue keeps in step.
    return () => {
      listeners.delete(listener);
    };
  },
};
