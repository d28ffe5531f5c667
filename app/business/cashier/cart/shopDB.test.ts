/*
 * Checks that parked carts survive a round trip through shopDB, and that person, stall and edition
 * limit what it shows, stores and deletes. The cases share one database, so it is emptied before
 * each.
 */
import { setUpStall } from '@/testing/setUpStall';
import { shopDB } from './shopDB';
import { initialShopModel, type ShopGoodsModel, type ShopModel } from './state';

const buyer = (timestamp: number) => ({ buyerName: '老王', buyerId: 4, timestamp });
const line = (id: number) =>
  ({ id, productInputInfoList: [{ key: 'remark', value: '急' }] }) as ShopGoodsModel;
const cart: ShopModel = {
  ...initialShopModel,
  contentMap: new Map([
    ['8', new Map([['80', [line(1), line(2)]]])],
    ['7', new Map([['70', [line(3), line(4)]]])],
  ]),
  isEmpty: false,
  remark: '急',
};

beforeEach(async () => {
  await shopDB.removeAllData();
  setUpStall();
});

it('gives a cart back with all its lines', () => {
  shopDB.updateLocalShopData(cart, buyer(5));
  shopDB.updateLocalSaleManager({ name: '小张', saleId: 3 }, 5);
  // No record has the key 6, so this changes nothing and makes no record: the list below still has
  // one buyer.
  shopDB.updateLocalSaleManager({ name: '小张', saleId: 3 }, 6);
  expect(shopDB.loadLocalShopModel()).toEqual({
    ...cart,
    timestamp: 5,
    saleManager: { name: '小张', saleId: 3 },
  });
  expect(shopDB.loadLocalShopBuyerList()).toEqual([buyer(5)]);
});

it('keeps a buyer who has no goods yet, under the buyer’s own key', () => {
  // The key 0 finds no record, so one is made under the buyer's timestamp, 5.
  shopDB.updateLocalShopDataBuyerData(buyer(5), 0);
  expect(shopDB.loadLocalShopModelByTimestamp(5)).toEqual({
    contentMap: new Map(),
    timestamp: 5,
    saleManager: null,
  });
  shopDB.updateLocalShopDataActive(false, 5);
  expect([shopDB.loadLocalShopModelBuyer(), shopDB.loadLocalShopModel()]).toEqual([null, null]);
});

it('shows and deletes nothing of another person or stall', () => {
  shopDB.updateLocalShopData(cart, buyer(5));
  for (const other of [{ personId: 6 }, { stallId: 10 }]) {
    setUpStall({}, other);
    // Deletes by the current person and stall as well as by 5, so the first owner's cart is still
    // there at the end.
    shopDB.cleanShop(5);
    expect([shopDB.loadLocalShopModelByTimestamp(5), shopDB.loadLocalShopBuyerList()]).toEqual([null, null]);
  }
  setUpStall();
  expect(shopDB.loadLocalShopModel()).not.toBeNull();
});

it('parks nothing in the phone minimal edition', () => {
  setUpStall({}, { type: 1 });
  shopDB.updateLocalShopData(cart, buyer(5));
  shopDB.updateLocalShopDataBuyerData(buyer(6), 6);
  // loadLocalShopModel gives null in this edition whatever is stored; the empty loadAll shows that
  // nothing was written.
  expect([shopDB.loadAll(), shopDB.loadLocalShopModel()]).toEqual([[], null]);
});
