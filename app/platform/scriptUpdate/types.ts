export interface UpdateAnswer {
  /** The installed package can take no patch any more. */
  expired: boolean;
  /** There is no newer patch. */
  upToDate: boolean;
  /** JSON text that the publisher attached to the patch. */
  metaInfo?: string;
  /** Where the patch lies, its SHA-256 in hexadecimal, and the publisher's signature in hexadecimal. */
  url?: string;
  hash?: string;
  signature?: string;
}

export interface DownloadOptions {
  onProgress?: (received: number, total: number) => void;
}

/** Names a downloaded patch. */
export type PatchId = string;

export interface ScriptUpdate {
  /** The running patch has been switched to and not been confirmed yet. */
  readonly isFirstTime: boolean;
  /** The last patch failed, and the code before it runs again. */
  readonly isRolledBack: boolean;
  checkUpdate(appKey: string): Promise<UpdateAnswer>;
  /** Rejects a patch that came over an open connection or that the publisher didn't sign. */
  downloadUpdate(answer: UpdateAnswer, options?: DownloadOptions): Promise<PatchId>;
  /** Restarts the app into the patch. */
  switchVersion(patch: PatchId): void;
  /** The patch takes effect at the next start. */
  switchVersionLater(patch: PatchId): void;
  markSuccess(): void;
}
