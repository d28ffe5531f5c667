import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Vibration } from 'react-native';
import { settings } from '../../../core/settings';
import { useLatest } from '../../../core/useLatest';
import { Asr, type RecognizerError, type RecognizerListeners } from '../../../platform/asr';

/** A recording that nobody ends takes this many seconds. */
export const LONGEST_RECORDING = 60;
const TOO_SHORT = '10118';

export const vibrateOnPress = (): void => Vibration.vibrate(100);

/** Speech that goes wrong costs a recording, never the screen. */
async function attempt(step: () => Promise<void>): Promise<void> {
  try {
    await step();
  } catch (error) {
    console.warn('Speech recognition failed', error);
  }
}

/** Asks the user for the microphone if need be, without waiting for the answer. */
export const checkAsrPermission = (): Promise<void> =>
  attempt(async () => {
    if (!(await Asr.hasPermission())) void attempt(Asr.requestPermission);
  });

export const describeError = ({ message, errorCode }: RecognizerError): string =>
  String(errorCode) === TOO_SHORT ? '说话时间太短，请重试.' : `语音识别不成功\n${message}\n代码${errorCode}`;

interface RecorderListeners extends RecognizerListeners {
  /** The recording has ended by itself. */
  onTimeUp?(): void;
}

/** Records while its screen is there. */
export function useSpeechRecorder(listeners: RecorderListeners) {
  const [isRecording, setIsRecording] = useState(false);
  const [secondsLeft, setSecondsLeft] = useState(LONGEST_RECORDING);
  const ticker = useRef<ReturnType<typeof setInterval>>(undefined);
  const onTimeUp = useLatest(listeners.onTimeUp);

  const stop = useCallback(() => {
    clearInterval(ticker.current);
    setSecondsLeft(LONGEST_RECORDING);
    setIsRecording(false);
    void attempt(Asr.stop);
  }, []);

  const start = useCallback(() => {
    clearInterval(ticker.current);
    setSecondsLeft(LONGEST_RECORDING);
    setIsRecording(true);
    let left = LONGEST_RECORDING;
    ticker.current = setInterval(() => {
      if (left <= 0) {
        stop();
        onTimeUp.current?.();
        return;
      }
      left -= 1;
      setSecondsLeft(left);
    }, 1000);
    void attempt(Asr.start);
  }, [stop]);

  const onRecognizerResult = useEffectEvent(listeners.onRecognizerResult);
  const onRecognizerDwaResult = useEffectEvent(listeners.onRecognizerDwaResult ?? (() => undefined));
  const onRecognizerError = useEffectEvent(listeners.onRecognizerError);
  useEffect(() => {
    Asr.init(settings.speechAppId);
    void checkAsrPermission();
    const stopListening = Asr.listen({
      onRecognizerResult: (result) => onRecognizerResult(result),
      onRecognizerDwaResult: (interim) => onRecognizerDwaResult(interim),
      onRecognizerError: (error) => onRecognizerError(error),
    });
    return () => {
      stopListening();
      clearInterval(ticker.current);
      void attempt(Asr.stop);
    };
  }, []);

  return { isRecording, secondsLeft, start, stop };
}
