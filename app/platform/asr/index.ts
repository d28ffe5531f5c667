import { NativeEventEmitter, NativeModules, Platform } from 'react-native';
import { deviceEvents } from '../deviceEvents';
import { nativeModule } from '../nativeModule';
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

const ERROR_EVENT = 'onRecognizerError';
const native = nativeModule<NativeRecognizer>('Asr');

/** iOS modules send their events on an emitter of their own. */
const events = Platform.OS === 'ios' && native ? new NativeEventEmitter(NativeModules.Asr) : deviceEvents;

const listeners = new Set<RecognizerListeners>();

/** Recordings without their last word yet. The module gives it in their order and names none of them. */
let unanswered: number[] = [];
let lastStop = 0;
/** Milliseconds after which an answer won't come any more. */
const LONGEST_ANSWER = 15_000;

let isWatching = false;

/** All the time: an answer that nobody waits for any more must not be taken for the next one. */
function watch(): void {
  if (isWatching) return;
  isWatching = true;
  events.addListener('onRecognizerResult', (result: RecognizerResult) => {
    const recording = unanswered.shift();
    for (const listener of [...listeners]) listener.onRecognizerResult({ ...result, recording });
  });
  events.addListener('onRecognizerDwaResult', (interim: RecognizerResult) => {
    const recording = unanswered.at(-1);
    for (const listener of [...listeners]) listener.onRecognizerDwaResult?.({ ...interim, recording });
  });
  events.addListener(ERROR_EVENT, (error: RecognizerError) => {
    const recording = unanswered.shift();
    for (const listener of [...listeners]) listener.onRecognizerError({ ...error, recording });
  });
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
    if (Date.now() - lastStop > LONGEST_ANSWER) unanswered = [];
    unanswered.push(recording);
    if (native?.start) await native.start();
    else deviceEvents.emit(ERROR_EVENT, NOT_SUPPORTED);
  },

  async stop() {
    lastStop = Date.now();
    await native?.stop?.();
  },

  listen(listener) {
    watch();
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
