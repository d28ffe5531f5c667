/** What the app knows of itself and its surroundings; filled in while it starts. */
export interface AppBaseConfigInfo {
  readonly appType: string;
  versionCode: number;
  versionName: string;
  /** Distribution channel; the platform gives it as a text or as a number. */
  channel: string | number;
  /** "portal", "store", "prep", "test", "dev" or "local"; empty until the platform has told it. */
  envName: string;
  /** Known only once the user has agreed to the privacy terms. */
  deviceId: string;
  /** Server address typed on the login screen; stands in for the main service's host until the app ends. */
  customServiceUrl?: string;
}

export const appBaseConfigInfo: AppBaseConfigInfo = {
  appType: 'INTEGRATIONAPP',
  versionCode: 1,
  versionName: '100',
  channel: '',
  envName: '',
  deviceId: '',
  customServiceUrl: undefined,
};
