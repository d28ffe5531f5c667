import { addOnce } from '@/core/addOnce';
import { apiService } from '@/core/api/apiService';
import { answerInTime } from '@/core/http/answerInTime';

type Entry = Parameters<typeof apiService.fetchAddSupplier>;

/** The suppliers of one kind all have different names. */
async function findSupplier(name: string, saleType: number): Promise<number | undefined> {
  const reply = await answerInTime(() => apiService.getSupplierListDropDown({ saleType, enable: true }));
  const found = reply.code === 200 ? reply.data?.find((supplier) => supplier.name === name) : undefined;
  return found?.id;
}

/** Answers the new supplier's person id. */
export const createSupplier = (...entry: Entry) =>
  addOnce({
    kind: 'supplier',
    entered: entry,
    add: () => apiService.fetchAddSupplier(...entry),
    find: () => findSupplier(entry[0], Number(entry[4])),
  });
