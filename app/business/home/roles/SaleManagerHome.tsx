import { apiService } from '@/core/api/apiService';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { MemoHome } from './MemoHome';
import { createManagerSaleCounts } from './saleCounts';

/** The home page of a sale manager. */
export const SaleManagerHome = ({ navigation }: HomeBodyProps) => (
  <MemoHome
    navigation={navigation}
    request={apiService.saleManagerHomeData}
    createSaleCounts={createManagerSaleCounts}
    statisticsTitle="今日销售统计"
  />
);
