/*
 * Checks the records that pass between the cart, the backend and the pay screen. The first tests
 * build an order's body from a cart and look at which order it names and which optional fields it
 * has. The others turn a reply or a buyer into the pay screen's data and look at the defaults.
 * Nothing is sent; only the stall's settings have to be in place before each test.
 */
import { CashType } from '@/core/CashType';
import { setUpStall } from '@/testing/setUpStall';
import { initialCashModel } from '../checkout/state';
import {
  createCashierWithData,
  createOrderParams,
  createQuickRepaymentData,
  createRepaymentWithBuyerInfoData,
  createReturnGoodData,
} from './cashPayload';
import { initialShopModel, type ShopModel } from './state';

beforeEach(() => setUpStall());

const saleManager = { name: '小张', saleId: 3 };
/**
 * Each case names only what differs from an empty cart. The sales manager is there in all of them,
 * so whether saleId appears depends on the stall's setting alone.
 */
const paramsOf = (shop: Partial<ShopModel>) =>
  createOrderParams({ ...initialShopModel, ...shop }, { ...initialCashModel, saleManager }, false);

it.each<[string, Partial<ShopModel>, object]>([
  ['a new sale', {}, {}],
  ['a changed order', { orderNo: 'D1', cashType: CashType.orderChange }, { originOrderNo: 'D1' }],
  ['an edited memo order', { orderNo: 'M1', isEditMemo: true }, { orderNo: 'M1' }],
  [
    'a return',
    { orderNo: 'D2', returnOrderNo: 'D1', cashType: CashType.returnGood },
    { originOrderNo: 'D1' },
  ],
])('%s names its order', (_, shop, reference) => {
  const { orderNo, originOrderNo } = paramsOf(shop);
  // Going through JSON drops fields that are undefined, which leaves what a request body would
  // carry.
  expect(JSON.parse(JSON.stringify({ orderNo, originOrderNo }))).toEqual(reference);
});

it('an order has its day of delivery, and a sales manager only where the stall wants one', () => {
  // Months count from 0, so 4 is May. The day begins at local midnight and travels as text.
  const midnight = String(new Date(2024, 4, 1).getTime());
  expect(paramsOf({ deliveryTime: '2024年05月01日' })).toMatchObject({ deliveryTime: midnight });
  expect(paramsOf({ deliveryTime: '' })).not.toHaveProperty('deliveryTime');
  expect(paramsOf({})).not.toHaveProperty('saleId');
  setUpStall({ salesManagerIsMust: 'true' });
  expect(paramsOf({})).toMatchObject({ saleId: 3 });
});

it('the pay screen starts with the whole amount in one payment, and with nothing taken before', () => {
  const reply = { buyerUid: 4, buyerName: '老王', orderNo: 'D1', orderSaleAmount: 12.5 };
  expect(createCashierWithData(reply)).toMatchObject({
    orderNoList: ['D1'],
    payMethodAmountList: [{ payMethod: 1, amount: 12.5 }],
    modifyBasketRecordVOS: [],
    modifyCreditAmount: 0,
    operatorType: 1,
  });
});

it('a repayment and a return may lack what they are not about', () => {
  const buyer = { buyerId: 4, buyerName: '老王', creditAmount: 9 };
  // The key itself has to be absent: a field that is there but undefined would fail this check.
  expect(createRepaymentWithBuyerInfoData(buyer)).not.toHaveProperty('orderNoList');
  // With no buyer given the id becomes -1, since 0 already means the temporary buyer.
  expect(createQuickRepaymentData()).toMatchObject({ buyerUid: -1, buyerName: '', creditAmount: 0 });
  expect(createReturnGoodData({})).toMatchObject({ buyerUid: -1, orderNo: 0, orderDynamicShowAmount: 0 });
});
