import { GOODS_SALE_TYPE, PACK_KIND } from '@/core/enums';

// How the demo stalls sell: the rules of each pack kind, and the cells that a cashier fills in under them.

export interface InputItem {
  key: string;
  desc: string;
  order: number;
  unit?: string;
  /** Which unit the cell shows, when it isn't always the same. */
  unitRule?: number;
  showDesc?: boolean;
  type?: string;
}

/** Which unit a cell shows; the goods and the stall give the unit itself. */
export const unitOf = {
  count: 1,
  weight: 2,
  pricePerCount: 3,
  pricePerWeight: 4,
  weightPerCount: 5,
} as const;

const cells = {
  saleNumber: { desc: '数量', unitRule: unitOf.count },
  tareWeight: { desc: '皮重', unit: '公斤' },
  grossWeight: { desc: '毛重', unit: '公斤' },
  saleWeight: { desc: '重量', unitRule: unitOf.weight },
  unitPrice: { desc: '单价', unitRule: unitOf.pricePerWeight },
  unitPricePerCount: { key: 'unitPrice', desc: '单价', unitRule: unitOf.pricePerCount },
  ice_exclude: { desc: '去皮', unitRule: unitOf.weightPerCount },
  unitPackPrice: { desc: '包装费', unitRule: unitOf.pricePerCount },
  unitTradeFee: { desc: '交易费', unitRule: unitOf.pricePerCount },
  isIncludeTrade: { desc: '包出门', type: 'java.lang.Boolean' },
  basketCount: { desc: '筐数', unit: '个' },
  basketType: { desc: '筐型' },
  basketUnitPrice: { desc: '筐押金' },
} satisfies Record<string, Partial<InputItem> & { desc: string }>;

const createItems = (names: (keyof typeof cells)[]): InputItem[] =>
  names.map((name, position) => ({ key: name, ...cells[name], order: position + 1, showDesc: true }));

export interface SaleRule {
  packKind: number;
  id: string;
  desc: string;
  goodsSaleType: string;
  items: InputItem[];
}

const { byNumber, byWeight } = GOODS_SALE_TYPE;
const { ding_zhuang, fei_ding_zhuang, san_zhuang, jiao_cai, chai_bao } = PACK_KIND;
const weighing: (keyof typeof cells)[] = ['tareWeight', 'grossWeight', 'saleWeight', 'unitPrice'];
const baskets: (keyof typeof cells)[] = ['basketCount', 'basketType', 'basketUnitPrice'];

/** The first rule of a pack kind is the one that a line starts with. */
export const saleRules: readonly SaleRule[] = [
  {
    packKind: ding_zhuang,
    id: '101',
    desc: '按件',
    goodsSaleType: byNumber,
    items: createItems(['saleNumber', 'unitPricePerCount', 'unitTradeFee', 'isIncludeTrade', ...baskets]),
  },
  {
    packKind: fei_ding_zhuang,
    id: '201',
    desc: '按重量',
    goodsSaleType: byWeight,
    items: createItems(['saleNumber', ...weighing, 'ice_exclude', 'unitPackPrice']),
  },
  {
    packKind: fei_ding_zhuang,
    id: '202',
    desc: '按件',
    goodsSaleType: byNumber,
    items: createItems(['saleNumber', 'saleWeight', 'unitPricePerCount', 'unitPackPrice']),
  },
  {
    packKind: san_zhuang,
    id: '301',
    desc: '按重量',
    goodsSaleType: byWeight,
    items: createItems(weighing),
  },
  {
    packKind: jiao_cai,
    id: '501',
    desc: '按重量',
    goodsSaleType: byWeight,
    items: createItems(weighing),
  },
  {
    packKind: chai_bao,
    id: '701',
    desc: '按单位',
    goodsSaleType: byNumber,
    items: createItems(['saleNumber', 'unitPricePerCount']),
  },
];
