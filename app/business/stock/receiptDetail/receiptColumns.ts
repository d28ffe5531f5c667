import type { FixedTableColumn } from '@/common/component/table/FixedTableColumn';
import type { StoredOwnStockIn } from '../entry/routeParams';
import { figureColumn, nameColumn, quantityColumn, remarkColumn } from './goodsColumns';

type Goods = StoredOwnStockIn['productList'][number];

const WIDTH = 160;

const costColumns = ({
  totalPurchaseAmount,
  totalCostAmount,
}: StoredOwnStockIn): FixedTableColumn<Goods>[] => [
  figureColumn({ title: '采购单价', key: 'purchaseUnitPrice', width: WIDTH, unitKey: 'price' }),
  figureColumn({
    title: '采购金额',
    key: 'purchaseAmount',
    width: WIDTH,
    unitKey: 'purchaseAmount',
    total: totalPurchaseAmount || 0,
  }),
  figureColumn({ title: '成本单价\n(均摊后)', key: 'costUnitPrice', width: WIDTH, unitKey: 'costUnitPrice' }),
  figureColumn({
    title: '货品成本\n(均摊后)',
    key: 'costAmount',
    width: WIDTH,
    unitKey: 'costAmount',
    total: totalCostAmount || 0,
  }),
];

export const createReceiptColumns = (
  detail: StoredOwnStockIn,
  showsCosts: boolean,
): FixedTableColumn<Goods>[] => [
  nameColumn({
    title: '货品/货主',
    width: showsCosts ? 232 : 384,
    longFrom: 13,
    below: ({ selectedSupplier }) => selectedSupplier?.name,
  }),
  quantityColumn({
    title: '入库量',
    of: 'purchase',
    width: WIDTH,
    total: { number: detail.totalPurchaseNumber, weight: detail.totalPurchaseWeight },
    splitPack: true,
  }),
  ...(showsCosts ? costColumns(detail) : []),
  remarkColumn(),
];
