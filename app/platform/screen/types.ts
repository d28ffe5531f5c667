export interface Screen {
  /** Keeps the platform's splash screen up until `hideSplash`. Called once, before the first drawing. */
  keepSplash(): void;
  hideSplash(): void;
  lockPortrait(): void;
  lockLandscape(): void;
}
