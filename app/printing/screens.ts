/*
 * Loads each settings screen by a dynamic import when its entry is called; `satisfies` checks the
 * shape yet keeps the exact keys.
 */
import type { LazyScreens } from '../core/navigation/LazyScreens';

export const printingScreens = {
  PeripheralDeviceSetting: async () =>
    (await import('./settings/PeripheralDeviceSetting')).PeripheralDeviceSetting,
  MemoPrintSetting: async () => (await import('./settings/MemoPrintSetting')).MemoPrintSetting,
  DesktopPrintSetting: async () => (await import('./settings/DesktopPrintSetting')).DesktopPrintSetting,
} satisfies LazyScreens;
