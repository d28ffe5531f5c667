import type { SaleFigures } from '@/core/api/statisticsApi';
import { isSaleManageBatch, isSaleManageGood } from '@/core/saleType';
import type { SaleCount } from '../parts/SaleCountStrip';

/** What a supplier has sold today. Values stay as they came; a missing one shows nothing. */
export const createSupplierSaleCounts = ({
  saleNumber,
  saleWeight,
  batchCount,
}: SaleFigures): SaleCount[] => [
  { desc: '销售数量', value: saleNumber },
  { desc: '销售重量', value: saleWeight },
  ...(isSaleManageBatch() ? [{ desc: '已售批次', value: batchCount, unit: '车' }] : []),
];

/** Sale managers see the kinds of goods, too, where the stall sells from its own stock. */
export const createManagerSaleCounts = (figures: SaleFigures): SaleCount[] => [
  ...createSupplierSaleCounts(figures),
  ...(isSaleManageGood() ? [{ desc: '已售货品', value: figures.productCount, unit: '种' }] : []),
];
