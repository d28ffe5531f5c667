import { DAY } from '../common/days';
import type { BasketKind, Buyer, BuyerCategory } from '../records';
import { spread } from './spread';

const FIRST_BUYER = 1001;

const surnames = [...'王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕'];
const firstParts = [...'建国春秀海志玉桂文晓红永德金丽明小伟淑庆光振家宝美兴立云长凤'];
const lastParts = [...'军华平英强兰民芳生梅东霞林勇香成辉杰刚琴忠波龙燕祥江福涛山珍'];
/** Most buyers are people; others are known by their shop. */
const shops = ['', '', '', '饭店', '', '超市', '', '', '食堂', '', '菜铺'];

export const MOST_BUYERS = surnames.length * firstParts.length * lastParts.length;
/** Has no divisor in common with the number of names: going round in such steps meets each name once. */
const STEP = 7_919;

function nameAt(index: number): string {
  const place = (index * STEP) % MOST_BUYERS;
  const surname = surnames[place % surnames.length];
  const first = firstParts[Math.floor(place / surnames.length) % firstParts.length];
  const last = lastParts[Math.floor(place / (surnames.length * firstParts.length))];
  return `${surname}${first}${last}${shops[index % shops.length]}`;
}

/** Sound like the names of buyers who stand further up in the list. */
const soundAlikes: Record<number, string> = { 13: '汪健军', 20: '王建钧', 26: '彭智勇' };

export const createBuyerCategories = (): BuyerCategory[] =>
  ['饭店食堂', '超市', '菜铺', '外地客户'].map((categoryName, index) => ({ id: index + 1, categoryName }));

export const createBuyer = (personId: number, name: string, alias: Buyer[] = []): Buyer => ({
  personId,
  name,
  phone: `139${String(personId).padStart(8, '0')}`,
  creditAmount: 0,
  prestoreAmount: 0,
  creditAlarm: 0,
  creditRemindTime: 0,
  enable: true,
  bindProgram: false,
  shareBillPermission: false,
  categoryId: 0,
  plateNumberList: [],
  debts: [],
  baskets: {},
  alias,
});

const categoryOf = (name: string, index: number): number => {
  if (/饭店|食堂/.test(name)) return 1;
  if (name.endsWith('超市')) return 2;
  if (name.endsWith('菜铺')) return 3;
  return index % 6 === 4 ? 4 : 0;
};

/**
 * Every third buyer owes something, some beyond their limit or for too long. Some hold baskets, a few have paid in
 * advance, send people of their own, have no phone or don't come any more.
 */
export function createBuyers(count: number, now: number): Buyer[] {
  return Array.from({ length: count }, (_, index) => {
    const personId = FIRST_BUYER + index;
    const name = soundAlikes[index] ?? nameAt(index);
    const subBuyers = index % 10 === 3 ? ['采购小陈', '司机老马'] : [];
    const alias = subBuyers.map((role, position) =>
      createBuyer(FIRST_BUYER + count + index * 2 + position, `${name}${role}`),
    );
    const buyer = createBuyer(personId, name, alias);
    if (index % 10 === 9) buyer.phone = '';
    if (index % 3 === 0) {
      const debt = {
        orderNo: `BT${personId}`,
        time: now - spread(index, 1, 60) * DAY,
        amount: spread(index, 12_000, 860_000) / 100,
      };
      buyer.debts = [debt];
      buyer.creditAmount = debt.amount;
      buyer.firstCreditTime = debt.time;
      buyer.creditAlarm = index % 2 === 0 ? 10_000 : 0;
      if (index > 0 && index % 12 === 0) buyer.creditAlarm = Math.floor(debt.amount / 200) * 100;
      if (index % 9 === 0) buyer.creditRemindTime = 15;
    }
    buyer.categoryId = categoryOf(name, index);
    buyer.bindProgram = index % 5 === 2;
    buyer.shareBillPermission = buyer.bindProgram;
    if (index % 14 === 11 || index % 30 === 21) buyer.enable = false;
    if (index % 8 === 1) buyer.plateNumberList = [`鲁A${String(personId).padStart(5, '0')}`];
    if (index % 4 === 0) buyer.baskets = { 1: spread(index, 2, 30), 3: spread(index, 1, 9) };
    if (index % 7 === 5) buyer.prestoreAmount = spread(index, 1, 20) * 100;
    return buyer;
  });
}

export const basketKinds: BasketKind[] = [
  { basketName: '无筐', basketType: 0, basketUnitPrice: 0 },
  { basketName: '蓝筐', basketType: 1, basketUnitPrice: 15 },
  { basketName: '黑筐', basketType: 2, basketUnitPrice: 25 },
  { basketName: '周转箱', basketType: 3, basketUnitPrice: 8 },
];
