import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Vibration } from 'react-native';
import { settings } from '@/core/settings';
import { useLatest } from '@/core/useLatest';
import { Asr, type RecognizerError, type RecognizerResult } from '@/platform/asr';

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

interface RecorderListeners {
  /** `isLatest`: nothing has been recorded since. */
  onResult(result: RecognizerResult, isLatest: boolean): void;
  /** What was understood so far of what is being said. */
  onInterim?(text: string): void;
  onError(error: RecognizerError): void;
  /** The recording has ended by itself. */
  onTimeUp?(): void;
}

let recordings = 0;

/**
 * Records while its screen is there. What was understood comes after the end of a recording, perhaps while the next
 * one runs: each recording has a number, so that neither is taken for the other.
 */
export function useSpeechRecorder(listeners: RecorderListeners) {
  const [isRecording, setIsRecording] = useState(false);
  const [secondsLeft, setSecondsLeft] = useState(LONGEST_RECORDING);
  const ticker = useRef<ReturnType<typeof setInterval>>(undefined);
  const onTimeUp = useLatest(listeners.onTimeUp);
  /** Recordings up to this one belong to screens that have gone. */
  const [before] = useState(recordings);
  const latest = useRef<number>(undefined);
  const dropped = useRef(new Set<number | undefined>());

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
    recordings += 1;
    const recording = recordings;
    latest.current = recording;
    void attempt(() => Asr.start(recording));
  }, [stop]);

  /** Whether what is being said now, or was said last, is unwanted. */
  const drop = useCallback((isUnwanted: boolean) => {
    if (isUnwanted) dropped.current.add(latest.current);
    else dropped.current.delete(latest.current);
  }, []);

  /** Ends the recording that an answer belongs to; nothing for one that another screen has asked for. */
  const settle = ({ recording = latest.current }: Pick<RecognizerResult, 'recording'>) => {
    if (recording !== undefined && recording <= before) return undefined;
    const isLatest = recording === latest.current;
    if (isLatest) stop();
    return { isLatest, isDropped: dropped.current.delete(recording) };
  };
  const onResult = useEffectEvent((result: RecognizerResult) => {
    const settled = settle(result);
    if (settled && !settled.isDropped) listeners.onResult(result, settled.isLatest);
  });
  const onError = useEffectEvent((error: RecognizerError) => {
    if (settle(error)) listeners.onError(error);
  });
  const onInterim = useEffectEvent((recording: number | undefined, text: string) => {
    if (recording === undefined || recording === latest.current) listeners.onInterim?.(text);
  });
  useEffect(() => {
    Asr.init(settings.speechAppId);
    void checkAsrPermission();
    const stopListening = Asr.listen({
      onRecognizerResult: (result) => onResult(result),
      onRecognizerDwaResult: ({ recording, result = '' }) => onInterim(recording, result),
      onRecognizerError: (error) => onError(error),
    });
    return () => {
      stopListening();
      clearInterval(ticker.current);
      void attempt(Asr.stop);
    };
  }, []);

  return { isRecording, secondsLeft, start, stop, drop };
}
