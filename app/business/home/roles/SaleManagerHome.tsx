import { getSaleManagerData } from '@/login/homeActions';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { MemoHome } from './MemoHome';
import { createManagerSaleCounts } from './saleCounts';

/** The home page of a sale manager. */
export const SaleManagerHome = ({ navigation }: HomeBodyProps) => (
  <MemoHome
    navigation={navigation}
    request={getSaleManagerData}
    createSaleCounts={createManagerSaleCounts}
    statisticsTitle="今日销售统计"
  />
);
