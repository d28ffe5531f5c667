import { useCallback, useEffect, useMemo } from 'react';
import { Loading } from '../../../../common/component/loading.screen/Loading';
import { apiService } from '../../../../core/api/apiService';
import type { PageNavigation } from '../../../../core/navigation/pageProps';
import { useDeviceEvent } from '../../../../core/useDeviceEvent';
import { useLoad } from '../../../../core/useLoad';
import type { SupplierModel } from '../SupplierModel';
import { readSuppliers } from './foundSuppliers';

/** The stall's suppliers of one kind, loaded anew on each "SupplierListUpdateData". */
export function useManagedSuppliers(navigation: Pick<PageNavigation, 'isFocused'>, saleType: number) {
  const { data, refusal, load } = useLoad(
    () => apiService.fetchSupplierListV630<SupplierModel>({ saleType }),
    [saleType],
  );
  const isLoading = data === undefined && refusal === undefined;
  useEffect(() => (isLoading ? Loading.waitingTouch() : undefined), [isLoading]);

  const reload = useCallback(async () => {
    // A supplier's page that covers the list must not be covered in its turn.
    const endWait = navigation.isFocused() ? Loading.waitingTouch() : undefined;
    await load();
    endWait?.();
  }, [navigation, load]);
  useDeviceEvent('SupplierListUpdateData', () => void reload());

  /** Missing until the backend has answered for this kind. */
  const suppliers = useMemo(
    () => (data === undefined ? undefined : readSuppliers(data?.supplierList)),
    [data],
  );
  return { suppliers, refusal, reload };
}
