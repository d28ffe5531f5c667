import { addOnce } from '@/core/addOnce';
import { apiService } from '@/core/api/apiService';

type Entry = Parameters<typeof apiService.fetchAddSupplier>;

/** Answers the new supplier's person id. */
export function createSupplier(...entry: Entry) {
  const [supplierName, , , , saleType] = entry;
  return addOnce({
    kind: 'supplier',
    entered: entry,
    add: () => apiService.fetchAddSupplier(...entry),
    list: () => apiService.getSupplierListDropDown({ saleType: Number(saleType), enable: true }),
    // The suppliers of one kind all have different names.
    find: (suppliers) => suppliers?.find(({ name }) => name === supplierName)?.id,
  });
}
