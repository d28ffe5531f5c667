import type { FixedTableColumn } from '@/common/component/table/FixedTableColumn';
import type { StorageDetail, StorageDetailGoods } from '../models';
import { figureColumn, nameColumn, quantityColumn, remarkColumn } from '../receiptDetail/goodsColumns';
import { GoodsMenu } from './GoodsMenu';

type Totals = Omit<StorageDetail, 'productList'>;

interface BatchColumns {
  totals: Totals;
  showsCosts: boolean;
  canOperate: boolean;
  onSelect: Parameters<typeof GoodsMenu>[0]['onSelect'];
}

const WIDTH = 136;

const costColumns = ({
  totalPurchaseAmount,
  totalCostAmount,
}: Totals): FixedTableColumn<StorageDetailGoods>[] => [
  figureColumn({ title: '采购单价', key: 'purchaseUnitPrice', width: WIDTH, unitKey: 'price', total: '--' }),
  figureColumn({ title: '采购金额', key: 'purchaseAmount', width: WIDTH, total: totalPurchaseAmount || 0 }),
  figureColumn({
    title: '成本单价',
    key: 'costUnitPrice',
    width: WIDTH,
    unitKey: 'costUnitPrice',
    total: '--',
  }),
  figureColumn({ title: '采购成本', key: 'costAmount', width: WIDTH, total: totalCostAmount || 0 }),
];

export const createBatchColumns = ({
  totals,
  showsCosts,
  canOperate,
  onSelect,
}: BatchColumns): FixedTableColumn<StorageDetailGoods>[] => [
  nameColumn({ title: '货品', width: 208, longFrom: 12 }),
  quantityColumn({
    title: '入库量',
    of: 'purchase',
    width: WIDTH,
    total: { number: totals.totalPurchaseNumber, weight: totals.totalPurchaseWeight },
  }),
  ...(showsCosts ? costColumns(totals) : []),
  quantityColumn({
    title: '销量',
    of: 'sale',
    width: WIDTH,
    total: { number: totals.totalSaleNumber, weight: totals.totalSaleWeight },
  }),
  quantityColumn({
    title: '库存',
    of: 'stock',
    // Ends at 操作, or the edge of the next column would show.
    width: 180,
    total: { number: totals.totalStockNumber, weight: totals.totalStockWeight },
    arrow: true,
  }),
  remarkColumn(),
  {
    title: '操作',
    key: 'operate',
    width: 90,
    align: 'center',
    render: (_value, goods) => <GoodsMenu goods={goods} canOperate={canOperate} onSelect={onSelect} />,
  },
];
