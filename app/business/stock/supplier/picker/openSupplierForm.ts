/*
 * Fetches a supplier by id and pushes the edit form, prefilled from the reply. A reply with
 * another code than 200 ends in a toast and opens nothing.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';

/** Opens the form with all that is stored of a supplier: what it lacked, a save would empty. */
export async function openSupplierForm(
  navigation: PageNavigation,
  { personId, saleType: shownType }: { personId: number; saleType: number },
): Promise<void> {
  const reply = await apiService.getSupplierInfoById(personId);
  // The user may have left while the request ran. This comes before the check of the code, so that
  // neither the form nor a toast turns up over another page.
  if (!navigation.isFocused()) return;
  if (reply.code !== 200) {
    Toast.show(reply.msg);
    return;
  }
  // `saleType` goes through `Number` below: '2' becomes 2, while a missing one or 0 gives way to
  // the type the caller passed.
  const { phone, address, remark, saleType, ...account } = reply.data;
  navigatorTool.setProps({ navigation }).push('ModifySupplierFormPage', {
    tag: 'NewBatchEditSupplier',
    routeSaleType: Number(saleType) || shownType,
    supplierBaseInfo: {
      personId,
      supplierName: account.supplierName,
      supplierPhone: phone,
      supplierAddress: address,
      supplierRemark: remark,
      showSupplier: account.showSupplier,
      transferGoods: account.transferGoods,
    },
  });
}
