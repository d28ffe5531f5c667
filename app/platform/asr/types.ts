/** Tells which recording an event belongs to: the number that it was started with. */
interface OfRecording {
  recording?: number;
}

export interface RecognizerResult extends OfRecording {
  /** Length of the recording in milliseconds. */
  duration: number;
  /** Absent when nothing was understood. */
  result?: string;
}

export interface RecognizerError extends OfRecording {
  message: string;
  /** 10118 when too little was said. */
  errorCode: number | string;
}

export interface RecognizerListeners {
  onRecognizerResult(result: RecognizerResult): void;
  /** What was understood so far, while the user is still speaking. */
  onRecognizerDwaResult?(interim: Omit<RecognizerResult, 'duration'>): void;
  onRecognizerError(error: RecognizerError): void;
}

/** Speech recognition. Each recording ends with one result or one error, which may come while the next one runs. */
export interface SpeechRecognizer {
  /** Names the app to the recognition service. */
  init(appId: string): void;
  /** Whether the app may record. */
  hasPermission(): Promise<boolean>;
  requestPermission(): Promise<void>;
  start(recording: number): Promise<void>;
  /** Without a recording it does nothing. */
  stop(): Promise<void>;
  /** Returns the way to stop listening. */
  listen(listeners: RecognizerListeners): () => void;
}

/** Of a device that can't recognise speech: the user types instead. */
export const NOT_SUPPORTED: RecognizerError = {
  message: '此设备不支持语音识别，请输入文字',
  errorCode: 'unsupported',
};
