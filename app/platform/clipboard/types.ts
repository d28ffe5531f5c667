export interface ClipboardDoor {
  /** Empty when there is no text, or when the user doesn't let the app read it. */
  getText(): Promise<string>;
  /** Nobody waits for it; a browser may refuse. */
  setText(text: string): void;
}
