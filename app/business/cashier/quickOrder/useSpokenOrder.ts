import { type RefObject, useState } from 'react';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { getAppName } from '@/platform/brand';
import { checkAsrPermission, describeError, useSpeechRecorder, vibrateOnPress } from './useSpeechRecorder';

const SHORTEST_SPEECH = 1000;
/** From here on the user is told how many seconds are left. */
const LAST_SECONDS = 10;

interface SpokenOrderOptions {
  hasLeft: RefObject<boolean>;
  showToast: (text: string) => void;
  onOrder: (order: string) => void;
}

/** Listens while the talk button is held. A finger that leaves it over the cancel image drops what was said. */
export function useSpokenOrder({ hasLeft, showToast, onOrder }: SpokenOrderOptions) {
  const [isCancelling, setIsCancelling] = useState(false);
  const recorder = useSpeechRecorder({
    onResult: ({ duration, result }) => {
      if (hasLeft.current) return;
      const speech = result?.trim();
      if (duration <= SHORTEST_SPEECH) showToast('说话时间太短，请重试!');
      else if (!result) showToast('未识别到语音内容，请重说!');
      else if (!speech) showToast('说话时间太短，请重试.');
      else {
        onOrder(speech);
        umAnalyticOnEvent(umAnalyticEvent.voice_order);
      }
    },
    onError: (error) => showToast(describeError(error)),
  });
  const { isRecording, secondsLeft, start, stop, drop } = recorder;

  return {
    isRecording,
    isCancelling,
    /** What the sheet says meanwhile. */
    listening: [
      `${getAppName()}正在听…`,
      ...(secondsLeft <= LAST_SECONDS ? [`${secondsLeft}秒后将停止录音`] : []),
    ].join('\n'),
    start: () => {
      vibrateOnPress();
      setIsCancelling(false);
      void checkAsrPermission();
      start();
    },
    stop,
    moveOverCancel: (isInside: boolean) => {
      drop(isInside);
      setIsCancelling(isInside);
    },
  };
}
