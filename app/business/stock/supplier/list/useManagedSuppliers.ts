import { useMemo } from 'react';
import { useLoadSign } from '@/common/component/loading.screen/useLoadSign';
import { apiService } from '@/core/api/apiService';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useLoad } from '@/core/useLoad';
import { readSuppliers } from './foundSuppliers';

/** The stall's suppliers of one kind. */
export function useManagedSuppliers(navigation: Pick<PageNavigation, 'isFocused'>, saleType: number) {
  const loaded = useLoad(() => apiService.fetchSupplierListV630({ saleType }), [saleType]);
  const { data, isLoading, refusal, reload } = useLoadSign(navigation, loaded);

  /** Missing until the backend has answered for this kind. */
  const suppliers = useMemo(
    () => (data === undefined ? undefined : readSuppliers(data?.supplierList)),
    [data],
  );
  return { suppliers, isLoading, refusal, reload };
}
