/** What browsers do in a way of their own: pictures, and the printer beside the phone. */
export const browserPieces: readonly (() => Promise<unknown>)[] = [
  () => import('@/platform/printers/paper/showPrinted'),
  () => import('@/platform/printers/paper/drawCode'),
  () => import('@/common/component/display/askForPart'),
  () => import('react-native-view-shot'),
  () => import('expo-asset'),
  async () => (await import('@/common/component/display/fetchIcons')).fetchIcons(),
];
