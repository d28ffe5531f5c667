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

export const Asr: SpeechRecognizer = {
  init(appId) {
    native?.init?.(appId);
  },

  // Without a recogniser there is nothing to ask the user for.
  hasPermission: async () => (native?.hasPermission ? native.hasPermission() : true),

  async requestPermission() {
    await native?.requestPermission?.();
  },

  async start() {
    if (native?.start) await native.start();
    else deviceEvents.emit(ERROR_EVENT, NOT_SUPPORTED);
  },

  async stop() {
    await native?.stop?.();
  },

  listen({ onRecognizerResult, onRecognizerDwaResult, onRecognizerError }: RecognizerListeners) {
    const subscriptions = [
      events.addListener('onRecognizerResult', (result: RecognizerResult) => onRecognizerResult(result)),
      events.addListener('onRecognizerDwaResult', (interim: RecognizerResult) =>
        onRecognizerDwaResult?.(interim),
      ),
      events.addListener(ERROR_EVENT, (error: RecognizerError) => onRecognizerError(error)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
};
