import { navigatorTool } from '@/core/navigation/navigatorTool';
import { deviceEvents } from '@/platform/deviceEvents';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The list of suppliers loads again, also while another page covers it. */
    SupplierListUpdateData: undefined;
  }
}

export const reloadSupplierList = (): void => deviceEvents.emit('SupplierListUpdateData');

/** Somebody may have been added or changed, but no answer came: open pages load again. */
export function refreshSupplierPages(): void {
  reloadSupplierList();
  navigatorTool.setPageNeedRefreshWithRouteName('SupplierDetails');
  navigatorTool.setPageNeedRefreshWithRouteName('addBatchShipper', { type: 'NewBatchEditSupplier' });
}
