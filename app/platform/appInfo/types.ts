/**
 * The form shared by the phone's and the browser's `AppInfo`.
 */
export interface AppInfoModule {
  readonly APPLICATION_ID: string;
}
