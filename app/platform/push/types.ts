/** The cloud push service, as far as start-up and logout need it. */
export interface AliyunPushModule {
  /** Tells the service the badge count; only iOS has one. */
  syncIOSBadgeNumber(count: number): void;
  /** Removes every alias of this device; `callback` runs only when all of them are gone. */
  removeAlias(callback?: () => void): void;
}
