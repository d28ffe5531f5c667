import { act, cleanup } from '@testing-library/react-native';
import { shopDB } from '../business/cashier/cart/shopDB';
import { leaveLayersOfLogin } from '../common/component/layers/layers';
import { appActionTypes } from '../login/appActionTypes';
import { configManager } from '../login/config/configManager';
import { resetPermissionList } from '../login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '../login/permissions/permissionKeys';
import type { Counter } from './openCounter';

/**
 * For tests that open many pages at one counter: as if the app had just been started by somebody who may do everything,
 * with an empty cart, on a network that works.
 */
export async function startAnew(counter: Counter): Promise<void> {
  act(leaveLayersOfLogin);
  cleanup();
  counter.mend();
  await shopDB.removeAllData();
  await counter.restart();
  counter.store.dispatch({ type: appActionTypes.LOADED_CONFIG, configManager });
  resetPermissionList(Object.values(CodeMappingCodePermission));
}
