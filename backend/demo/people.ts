import { CodeMappingCodePermission } from '../../app/login/permissions/permissionKeys';

export interface Stall {
  id: number;
  name: string;
  nickname: string;
  /** The edition: 1 the phone minimal edition, 2 professional, 5 basic, 6 flagship, 7 standard, 8 convenient. */
  type: number;
  /** What it sells and how it keeps its stock, a `STALL_SALE_TYPE`: the demo has each of them. */
  saleType: number;
  businessHours: number;
  createTime: number;
  address: string;
  stallPhone: string;
  marketId: number;
  marketName: string;
  marketTitle: string;
  marketType: number;
}

export interface Person {
  personId: number;
  phone: string;
  name: string;
  cancelled?: boolean;
  /** Role and rights in each stall that the person belongs to. */
  memberships: { stallId: number; roles: string[]; accountType: number; permissions: readonly string[] }[];
}

const everyPermission = [...new Set(Object.values(CodeMappingCodePermission))];
const without = (...modules: string[]) =>
  everyPermission.filter((code) => !modules.some((module) => code.startsWith(`02.${module}.`)));

const market = {
  createTime: Date.UTC(2024, 2, 1, 1),
  marketId: 9,
  marketName: '江北农产品批发市场',
  marketTitle: '江北农批',
  marketType: 2,
  businessHours: 0,
};

export const stalls: Stall[] = [
  {
    id: 102,
    name: '青禾蔬菜商行',
    nickname: '青禾',
    type: 2,
    saleType: 3,
    address: 'A区12号',
    stallPhone: '13800000001',
  },
  {
    id: 101,
    name: '小满菜摊',
    nickname: '小满',
    type: 1,
    saleType: 2,
    address: 'C区3号',
    stallPhone: '13800000011',
  },
  {
    id: 105,
    name: '春田果蔬',
    nickname: '春田',
    type: 5,
    saleType: 2,
    address: 'B区7号',
    stallPhone: '13800000015',
  },
  {
    id: 106,
    name: '大江蔬果行',
    nickname: '大江',
    type: 6,
    saleType: 1,
    // The market opens at night: what is sold before five belongs to the day before.
    businessHours: 5,
    address: 'A区1号',
    stallPhone: '13800000016',
  },
  {
    id: 107,
    name: '顺发蔬菜',
    nickname: '顺发',
    type: 7,
    saleType: 4,
    address: 'B区21号',
    stallPhone: '13800000017',
  },
  {
    id: 108,
    name: '便民菜行',
    nickname: '便民',
    type: 8,
    saleType: 5,
    address: 'C区18号',
    stallPhone: '13800000018',
  },
].map((stall) => ({ ...market, ...stall }));
// One stall weighs in kilograms, so that both units can be tried.
for (const stall of stalls) if (stall.id === 106) stall.marketType = 1;

const owner = (stallId: number) => ({
  stallId,
  roles: ['stall_owner'],
  accountType: 1,
  permissions: everyPermission,
});
const employee = (role: string, permissions: readonly string[], stallId = 102) => ({
  stallId,
  roles: [role],
  accountType: 2,
  permissions,
});

export const people: Person[] = [
  { personId: 1, phone: '13800000001', name: '陈立', memberships: [owner(102)] },
  {
    personId: 2,
    phone: '13800000002',
    name: '周敏',
    memberships: [employee('stall_cashier', without('007', '008'))],
  },
  {
    personId: 3,
    phone: '13800000003',
    name: '吴芳',
    memberships: [employee('stall_finance', without('007'))],
  },
  {
    personId: 4,
    phone: '13800000004',
    name: '李强',
    memberships: [employee('stall_sellGoods', without('007', '008', '010'))],
  },
  {
    personId: 5,
    phone: '13800000005',
    name: '郑伟',
    memberships: [employee('stall_saler', without('006', '007', '008', '010'))],
  },
  {
    personId: 6,
    phone: '13800000006',
    name: '孙海',
    memberships: [employee('stall_supplier', ['02.009.001', '02.005.007'])],
  },
  { personId: 7, phone: '13800000007', name: '何静', memberships: [owner(106), owner(105)] },
  { personId: 11, phone: '13800000011', name: '林小满', memberships: [owner(101)] },
  { personId: 15, phone: '13800000015', name: '赵春', memberships: [owner(105)] },
  { personId: 16, phone: '13800000016', name: '江河', memberships: [owner(106)] },
  { personId: 17, phone: '13800000017', name: '顾顺', memberships: [owner(107)] },
  {
    // This stall names a sale manager on every order.
    personId: 27,
    phone: '13800000027',
    name: '罗燕',
    memberships: [employee('stall_saler', without('006'), 107)],
  },
  { personId: 18, phone: '13800000018', name: '方便', memberships: [owner(108)] },
  {
    // Works for one stall and runs another.
    personId: 28,
    phone: '13800000028',
    name: '白露',
    memberships: [employee('stall_cashier', without('007', '008')), owner(101)],
  },
  { personId: 90, phone: '13800000090', name: '已注销', cancelled: true, memberships: [owner(108)] },
];
