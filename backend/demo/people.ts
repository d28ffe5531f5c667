import type { StallRole } from '@/login/stallRoles';

/** The phone minimal edition. */
export const MINIMAL_EDITION = 1;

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
  /** Its business licence was checked. */
  auth: boolean;
}

/** A person's place in one stall, which names the person itself. */
export interface Membership {
  stallId: number;
  name: string;
  roles: readonly StallRole[];
  /** 1 marks the stall's administrator. */
  accountType: 1 | 2;
  /** Switched off, the person can't log in to this stall. */
  enable: boolean;
}

export interface Person {
  personId: number;
  phone: string;
  cancelled?: boolean;
  memberships: Membership[];
}

const market = {
  createTime: Date.UTC(2024, 2, 1, 1),
  marketId: 9,
  marketName: '江北农产品批发市场',
  marketTitle: '江北农批',
  marketType: 2,
  businessHours: 0,
  auth: false,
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
// One stall weighs in kilograms and has its licence checked, so that both can be tried.
for (const stall of stalls) if (stall.id === 106) Object.assign(stall, { marketType: 1, auth: true });

const owner = (stallId: number, name: string): Membership => ({
  stallId,
  name,
  roles: ['stall_owner'],
  accountType: 1,
  enable: true,
});
const employee = (name: string, role: StallRole, stallId = 102, enable = true): Membership => ({
  stallId,
  name,
  roles: [role],
  accountType: 2,
  enable,
});

export const people: Person[] = [
  { personId: 1, phone: '13800000001', memberships: [owner(102, '陈立')] },
  { personId: 2, phone: '13800000002', memberships: [employee('周敏', 'stall_cashier')] },
  { personId: 3, phone: '13800000003', memberships: [employee('吴芳', 'stall_finance')] },
  { personId: 4, phone: '13800000004', memberships: [employee('李强', 'stall_sellGoods')] },
  { personId: 5, phone: '13800000005', memberships: [employee('郑伟', 'stall_saler')] },
  { personId: 6, phone: '13800000006', memberships: [employee('孙海', 'stall_supplier')] },
  { personId: 7, phone: '13800000007', memberships: [owner(106, '何静'), owner(105, '何静')] },
  { personId: 8, phone: '13800000008', memberships: [employee('马超', 'stall_cashier', 102, false)] },
  { personId: 11, phone: '13800000011', memberships: [owner(101, '林小满')] },
  { personId: 15, phone: '13800000015', memberships: [owner(105, '赵春')] },
  { personId: 16, phone: '13800000016', memberships: [owner(106, '江河')] },
  { personId: 17, phone: '13800000017', memberships: [owner(107, '顾顺')] },
  // This stall names a sale manager on every order.
  { personId: 27, phone: '13800000027', memberships: [employee('罗燕', 'stall_saler', 107)] },
  { personId: 18, phone: '13800000018', memberships: [owner(108, '方便')] },
  // Works for one stall and runs another, which has the smallest edition.
  {
    personId: 28,
    phone: '13800000028',
    memberships: [employee('白露', 'stall_cashier'), owner(101, '白露')],
  },
  { personId: 90, phone: '13800000090', cancelled: true, memberships: [owner(108, '已注销')] },
];

export const findOwner = (all: readonly Person[], stallId: number): Person | undefined =>
  all.find(({ memberships }) => memberships.some((one) => one.stallId === stallId && one.accountType === 1));
