import { navigatorTool } from '../../../../core/navigation/navigatorTool';
import { deviceEvents } from '../../../../platform/deviceEvents';

declare module '../../../../platform/deviceEvents' {
  interface DeviceEvents {
    /** The list of suppliers loads again. */
    SupplierListUpdateData: undefined;
  }
}

/** Somebody has been added or changed, or may have been: no answer came. Open pages load again when they are next shown. */
export function refreshSupplierPages(): void {
  navigatorTool.setPageNeedRefreshWithRouteName('SupplierManage');
  navigatorTool.setPageNeedRefreshWithRouteName('SupplierDetails');
  navigatorTool.setPageNeedRefreshWithRouteName('addBatchShipper', { type: 'NewBatchEditSupplier' });
}

export const reloadSupplierList = (): void => deviceEvents.emit('SupplierListUpdateData');
