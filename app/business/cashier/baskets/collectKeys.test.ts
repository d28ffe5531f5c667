/*
 * Checks what a pressed key leads to for a given account, without drawing a screen. One table
 * holds the accounts that give a request body, the other those that give a message or ask for a
 * buyer. Each row overrides just the fields it is about. A changed debt carries over to the order
 * credit, unless the row sets that one itself.
 */
import { KeyType } from '@/base/common/components/VRNKeyboard2.0/types';
import { baskets, frozen, WECHAT } from '@/testing/checkouts';
import type { BasketAccount } from './BasketAccount';
import { type CollectionParams, type Outcome, pressCollectKey } from './collectKeys';

const { DEFAULT_SURE, DEFAULT_CREDIT, DEFAULT_CASH } = KeyType;

/** 张三, from whom 130 yuan worth of baskets come back. */
const account = (fields: Partial<BasketAccount> = {}): BasketAccount =>
  frozen({
    buyer: { buyerId: 7, buyerName: '张三' },
    buyerCreditAmount: 200,
    orderCreditAmount: fields.buyerCreditAmount ?? 200,
    baskets: [baskets('10', 11.5), baskets('2', '7.5', '小筐'), baskets('0', 4, '箱')],
    ...fields,
  });
/**
 * The time is null, so no replenishCreateTime gets into the bodies.
 */
const press = (key: KeyType, held: BasketAccount, orderNoList?: string[]) =>
  pressCollectKey(key, held, { payMethod: WECHAT, replenishCreateTime: null, orderNoList });

/**
 * 10 × 11.5 = 115 and 2 × 7.5 = 15 make 130; the third kind is counted 0 and left out.
 */
const whole = {
  buyerUid: 7,
  creditAmount: 130,
  totalBasketAmount: 130,
  basketVoList: [
    { ...baskets('10', 11.5), basketAmount: 115 },
    { ...baskets('2', '7.5', '小筐'), basketAmount: 15 },
  ],
};

// The excess is what goes beyond the debt: 130 − 99.9 = 30.1 is paid out, 130 − 100 = 30 is kept.
// An empty order list counts as none chosen, so the body has no orderNoList.
test.each<[string, KeyType, BasketAccount, string[] | undefined, CollectionParams]>([
  ['lower the debt', DEFAULT_SURE, account(), undefined, whole],
  [
    'lower the debt of chosen orders',
    DEFAULT_SURE,
    account({ orderCreditAmount: 130 }),
    ['A1'],
    { ...whole, orderNoList: ['A1'] },
  ],
  [
    'are paid out as far as nothing is owed',
    DEFAULT_CASH,
    account({ buyerCreditAmount: 99.9 }),
    [],
    { ...whole, creditAmount: 99.9, refundAmount: 30.1, refundPayMethod: WECHAT },
  ],
  [
    'are kept for the buyer as far as nothing is owed',
    DEFAULT_CREDIT,
    account({ buyerCreditAmount: 100 }),
    undefined,
    { ...whole, creditAmount: 100, prestoreAmount: 30 },
  ],
  [
    'of somebody without an account are paid out',
    DEFAULT_CASH,
    account({ buyer: { buyerId: 0, buyerName: '临时客户' }, buyerCreditAmount: 0 }),
    undefined,
    { ...whole, buyerUid: 0, creditAmount: 0, refundAmount: 130, refundPayMethod: WECHAT },
  ],
])('baskets %s', (_name, key, held, orderNoList, params) => {
  expect(press(key, held, orderNoList)).toEqual({ kind: 'collection', buyer: held.buyer, params });
});

const says = (text: string): Outcome => ({ kind: 'message', text });
const nobody = { buyer: undefined, buyerCreditAmount: 0, orderCreditAmount: 0 };

// The order of the checks decides which answer wins: count, price, buyer, order credit, then the
// key. So an empty count is reported even at a price of 1000. With a debt of 100 the excess is 30,
// and DEFAULT_SURE no longer fits.
test.each<[string, KeyType, BasketAccount, Outcome]>([
  ['nobody is chosen', DEFAULT_SURE, account(nobody), { kind: 'chooseBuyer' }],
  ['nothing is counted', DEFAULT_SURE, account({ baskets: [baskets('', 5)] }), says('收筐数不能为0')],
  [
    'nothing is counted, whatever the price',
    DEFAULT_SURE,
    account({ baskets: [baskets('', 1000)] }),
    says('收筐数不能为0'),
  ],
  [
    'a price is a slip, even of baskets that stay',
    DEFAULT_SURE,
    account({ baskets: [baskets(1, '999.99'), baskets(0, '1000', '小筐')] }),
    says('小筐 单价不能大于999.99'),
  ],
  [
    'the chosen orders are worth less',
    DEFAULT_SURE,
    account({ orderCreditAmount: 50 }),
    says('已选赊欠小于收筐金额，请选择更多赊欠后重试'),
  ],
  [
    'the keys are pressed before they are drawn',
    DEFAULT_SURE,
    account({ buyerCreditAmount: 100 }),
    says('请核对金额'),
  ],
  [
    'nobody has an account to keep it in',
    DEFAULT_CREDIT,
    account({ buyer: { buyerId: 0, buyerName: '临时客户' }, buyerCreditAmount: 0 }),
    says('请核对金额'),
  ],
])('nothing is sent while %s', (_name, key, held, outcome) => {
  expect(press(key, held)).toEqual(outcome);
});
