/*
 * Decides which supplier, name and sale method the form of a truck works with. A choice made on
 * another page comes through `useChosenShipper` and wins over the stored batch. A kept supplier is
 * sent to the store and returns the same way, so he then counts as chosen. The name is asked for
 * again when the page loads and replaces the known one.
 */
import { useEffect, useState } from 'react';
import { apiService } from '@/core/api/apiService';
import { STALL_SALE_METHOD } from '@/core/enums';
import { quietly } from '@/core/http/tellOfFailure';
import { usePageLoad } from '@/core/navigation/OpenPage';
import type { PageProps } from '@/core/navigation/pageProps';
import { getStallSaleMethodByBatchSaleType } from '@/core/saleType';
import { useAppDispatch } from '@/core/store/hooks';
import { renewBatchNumber, restoreShipper } from '../stockIn/changeShipperName';
import { saleMethodOf } from '../stockIn/storedStockIn';
import type { StoredBatch } from './routeParams';
import { useChosenShipper } from './useChosenShipper';
import type { KeptStockIn } from './useKeptStockIn';

const { consignment_sale, self_support } = STALL_SALE_METHOD;
export const NOBODY = -1;

/** Whose truck is on the form: who was chosen last, or whom the stored batch names. `kept` has one to begin with. */
export function useBatchSupplier(
  page: PageProps,
  stored: StoredBatch | undefined,
  kept: KeptStockIn['batch'],
) {
  const shipper = useChosenShipper(page);
  const isChosen = shipper.supplier_id !== NOBODY;
  // With 801 in the stored batch and nobody chosen this is 801; once 802 is chosen it is 802; with
  // neither it is -1.
  const supplierId = isChosen ? shipper.supplier_id : Number(stored?.supplierId ?? NOBODY);
  // The id is kept with the name, so a name fetched for 801 isn't shown after the form has changed
  // to 802.
  const [renamed, setRenamed] = useState<{ id: number; name: string }>();
  const knownName = (isChosen ? shipper.shipperName : stored?.supplierName) ?? '';

  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!kept) return;
    const { supplierName: shipperName, supplierId: supplier_id, isConsignment } = kept;
    const stallSaleMethod = isConsignment ? consignment_sale : self_support;
    void dispatch(restoreShipper({ shipperName, supplier_id, stallSaleMethod }));
  }, [kept, dispatch]);

  // Somebody may have renamed him.
  const onPage = usePageLoad(async () => {
    onPage.begin();
    // Nobody has the id -1, so there is nothing to ask for.
    if (supplierId <= 0) return;
    const reply = await quietly(() => apiService.getSupplierInfoById(supplierId));
    // A refusal or an empty name leaves the known name on the form.
    const name = reply.code === 200 && reply.data?.supplierName;
    if (name) setRenamed({ id: supplierId, name });
  });
  useEffect(() => onPage.begin(), [onPage]);

  const chosenMethod = shipper.stallSaleMethod === self_support ? self_support : consignment_sale;

  return {
    supplierId,
    supplierName: renamed?.id === supplierId ? renamed.name : knownName,
    saleMethod: isChosen ? chosenMethod : saleMethodOf(stored),
    storedMethod: getStallSaleMethodByBatchSaleType(stored?.batchSaleType),
    /** The number that his next batch would have. */
    nextNumber: shipper.batchNumber,
    /** Somebody else may have taken it. */
    renewNumber: () => dispatch(renewBatchNumber(supplierId)),
  };
}
