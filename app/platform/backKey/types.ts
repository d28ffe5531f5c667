/** Asked when the back key is pressed; true consumes the key, so that no earlier handler is asked. */
export type BackKeyHandler = () => boolean;

declare module '../deviceEvents' {
  interface DeviceEvents {
    /** The system's own, which the door asks it for. */
    hardwareBackPress: undefined;
  }
}

/** Adds a handler, which is asked before those added earlier. Returns the function that removes it. */
export type OnBackKey = (handler: BackKeyHandler) => () => void;
