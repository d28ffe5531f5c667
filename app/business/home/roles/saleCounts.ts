import type { SaleFigures } from '@/core/api/statisticsApi';
import type { Maybe } from '@/core/api/types';
import { UNKNOWN } from '@/core/figure';
import type { Operand } from '@/core/num';
import { isSaleManageBatch, isSaleManageGood } from '@/core/saleType';
import type { SaleCount } from '../parts/SaleCountStrip';

/** Undefined until they have come. */
type Figures = Maybe<SaleFigures> | undefined;

/** As it came; one that the answer lacks shows nothing. */
const countOf = (figures: Figures, read: (figures: SaleFigures) => Operand): Operand =>
  figures === undefined ? UNKNOWN : figures && read(figures);

/** What a supplier has sold today. */
export const createSupplierSaleCounts = (figures: Figures): SaleCount[] => [
  { desc: '销售数量', value: countOf(figures, ({ saleNumber }) => saleNumber) },
  { desc: '销售重量', value: countOf(figures, ({ saleWeight }) => saleWeight) },
  ...(isSaleManageBatch()
    ? [{ desc: '已售批次', value: countOf(figures, ({ batchCount }) => batchCount), unit: '车' }]
    : []),
];

/** Sale managers see the kinds of goods, too, where the stall sells from its own stock. */
export const createManagerSaleCounts = (figures: Figures): SaleCount[] => [
  ...createSupplierSaleCounts(figures),
  ...(isSaleManageGood()
    ? [{ desc: '已售货品', value: countOf(figures, ({ productCount }) => productCount), unit: '种' }]
    : []),
];
