/*
 * Calls the edit handler directly, with the push of pages mocked, to check that the permission
 * decides whether the form opens and that the form gets the right params.
 */
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { supplierMessages } from './supplierMessages';

const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const host = { navigation: {} as never, supplier: { personId: 801, saleType: 1 } };

test('the page opens the form for those who may change suppliers', () => {
  // The page sends the id as text, while the form must get the number 801.
  const record = { personId: '801', name: '王' };
  resetPermissionList([]);
  // Without the permission the handler stops after a toast, so no page may have been pushed yet.
  supplierMessages.ModifySupplierFormPage(record, host);
  expect(push).not.toHaveBeenCalled();
  resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_SUPPLIER_EDIT]]);
  supplierMessages.ModifySupplierFormPage(record, host);
  const params = { tag: 'EditSupplier', personId: 801, routeSaleType: 1 };
  expect(push).toHaveBeenCalledWith('ModifySupplierFormPage', params);
});
