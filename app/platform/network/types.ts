export interface Network {
  /** Whether the device has a connection; true until the device has said otherwise. */
  current(): boolean;
  /** Calls `listener` at each change. Returns the unsubscribe function. */
  subscribe(listener: (connected: boolean) => void): () => void;
  /** True while the app is being closed in a browser, which breaks off whatever is on its way then. */
  isClosing(): boolean;
}
