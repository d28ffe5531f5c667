import { navigatorTool } from '@/core/navigation/navigatorTool';
import { deviceEvents } from '@/platform/deviceEvents';

/** Tells the page that the buyer's form and the page below it belong to. Called while the form is still on top. */
export function markCallerForRefresh(): void {
  let caller = navigatorTool.getPageRouteName(2);
  if (caller === 'SearchController') {
    deviceEvents.emit('BuyerListUpdateData');
    caller = navigatorTool.getPageRouteName(3);
  }
  if (caller) navigatorTool.markByName(caller);
}
