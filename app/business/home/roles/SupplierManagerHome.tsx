import { apiService } from '@/core/api/apiService';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { MemoHome } from './MemoHome';
import { createSupplierSaleCounts } from './saleCounts';

/** The home page of a supplier who sells through the stall. */
export const SupplierManagerHome = ({ navigation }: HomeBodyProps) => (
  <MemoHome
    navigation={navigation}
    request={apiService.supplierManagerHomeData}
    createSaleCounts={createSupplierSaleCounts}
    hasEvenColumns
    statisticsTitle="销售统计"
  />
);
