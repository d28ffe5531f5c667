import { BaseDB, configSchema, filterFor } from '@/login/database/BaseDB';

const table = new BaseDB(configSchema);

/** Small settings of this device. */
export const configDBHandle = {
  hasConfig: (key: string): boolean => Boolean(configDBHandle.getConfigValue(key)),

  /** Null for one that was never written. */
  getConfigValue: (key: string): string | null =>
    table.loadByConditions(filterFor({ configKey: key })).at(0)?.configValue ?? null,

  updateOrSaveConfig: (configKey: string, configValue: string): void =>
    table.updateDataByObj({ configKey, configValue }),
};
