/** The files that the app consists of. Browsers fetch some of them late, and a new build takes their place meanwhile. */
export interface OwnFiles {
  /** Whether a new build has taken the place of this one. */
  areReplaced(): Promise<boolean>;
  /** Opens the app anew, from the files that are there now. */
  reload(): void;
}
