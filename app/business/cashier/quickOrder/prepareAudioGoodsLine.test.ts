/*
 * Checks how a recognised line gets its cells, figures and price, and how correcting one figure
 * moves the others. Cases hand a line, an optional unit and a buyer to `prepareAudioGoodsLine` and
 * read the cells back as a key-to-value object; corrections go through `withFigure` on the
 * prepared line. The stall is set up before each test with the last-price setting on, and tests
 * that need other settings set it up again.
 */
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import { openCounter } from '@/testing/openCounter';
import { setUpStall } from '@/testing/setUpStall';
import { ShopAction } from '../cart/ShopAction';
import { saveOrderCache } from '../checkout/lastPrice';
import { prepareAudioGoodsLine, withFigure } from './prepareAudioGoodsLine';
import type { AudioGoodsModel } from './state';

const BUYER = 31;
const line = (more: Partial<AudioGoodsModel> = {}): AudioGoodsModel => ({
  productName: '苹果',
  batchItemId: 7,
  packKind: PACK_KIND.ding_zhuang,
  numberUnit: '筐',
  saleNumber: 3,
  saleWeight: 0,
  unitPrice: 85.5,
  ...more,
});
const box = { key: 'U1', unitName: '箱', price: 90, type: 1 };
const jin = { key: 'U2', unitName: '斤', price: 8, type: 3 };
const cellsOf = ({ goodsInputItemModelList = [] }: AudioGoodsModel) =>
  Object.fromEntries(goodsInputItemModelList.map(({ key, value }) => [key, value]));

beforeEach(() => setUpStall({ autoSetBuyerLastPrice: 'true' }));

it('gives a fixed pack a count, a price and as many baskets, but no weight', async () => {
  // No unit is given and buyer 0 skips the lookup of a last price, so the line's own 85.5 stands.
  const prepared = await prepareAudioGoodsLine(line({ basketType: 2, basketUnitPrice: 15 }), undefined, 0);
  expect(prepared).toMatchObject({
    saleNumberFlag: true,
    saleWeightFlag: false,
    unitPriceFlag: true,
    numberUnit: '筐',
    calculate: '101',
  });
  expect(cellsOf(prepared)).toMatchObject({ saleNumber: 3, unitPrice: 85.5, basketCount: 3 });
  // Baskets follow the whole part of the count: 5.5 packs take 5.
  expect(cellsOf(withFigure(prepared, 'saleNumber', '5.5'))).toMatchObject({ basketCount: 5 });
});

it('lets the weight of loose goods be corrected, without the cells of the scale', async () => {
  const loose = line({ packKind: PACK_KIND.san_zhuang, saleNumber: 0, saleWeight: 2.5, weightUnit: '斤' });
  const prepared = await prepareAudioGoodsLine(loose, undefined, 0);
  expect(prepared).toMatchObject({
    saleNumberFlag: false,
    saleWeightFlag: true,
    weightUnit: '斤',
    extend3: '元/斤',
  });
  expect(Object.keys(cellsOf(prepared))).toEqual(['saleWeight', 'unitPrice', 'remark']);
});

it('takes the price that the buyer paid last, else that of the unit, else that of the goods', async () => {
  const split = line({ packKind: PACK_KIND.chai_bao, unitPrice: 100 });
  // Saved under unit U1, so the box finds 77, while `jin` with its key U2 finds nothing and falls
  // back to its own 8.
  saveOrderCache([{ batchItemId: 7, unitKey: 'U1', extend3: '元/箱', unitPrice: 77 }], BUYER);
  const priceOf = async (...[goods, unit, buyer]: Parameters<typeof prepareAudioGoodsLine>) =>
    cellsOf(await prepareAudioGoodsLine(goods, unit, buyer)).unitPrice;

  expect(await priceOf(split, box, BUYER)).toBe(77);
  expect(await priceOf(split, box, 0)).toBe(90);
  expect(await priceOf(split, jin, BUYER)).toBe(8);
  // The price of the goods is that of a whole box.
  expect(await priceOf(split, { ...jin, price: 0 }, BUYER)).toBe(0);
  expect(await priceOf(line(), undefined, BUYER)).toBe(85.5);
  // With the setting gone, 77 is passed over for the unit's 90, even for the same buyer.
  setUpStall();
  expect(await priceOf(split, box, BUYER)).toBe(90);
});

it('shows all that was said of goods that are not found', async () => {
  const spoken = { productName: '萝卜', saleNumber: 0, saleWeight: 2 };
  // Without a `batchItemId` the line comes back early: all three flags are set, but no cells are
  // made and no price is looked up.
  expect(await prepareAudioGoodsLine(spoken, undefined, BUYER)).toEqual({
    ...spoken,
    saleNumberFlag: true,
    saleWeightFlag: true,
    unitPriceFlag: true,
  });
});

it('sells goods as the stall wants them sold: what costs 30 a bag isn’t 30 a jin', async () => {
  const counter = await openCounter();
  const goods = await counter.findGoods('大白菜');
  const byBag = { calculateId: '202', unitPrice: 30 };
  const said = { productName: '大白菜', saleNumber: 3, saleWeight: 150 };
  // Later spreads win, so the rule, price and amounts given here replace what the found goods
  // carry. By count, 3 bags at 30 make 90; by weight it would be 150 × 30 = 4500.
  const spoken = await prepareAudioGoodsLine({ ...goods, ...byBag, ...said }, undefined, 0);
  await counter.store.dispatch(ShopAction.addAudioGoods([spoken]));
  expect(counter.store.getState().shop.orderGoodsAmount).toBe(90);
});

it('weighs packs by their count, as the counter does, until somebody says a weight', async () => {
  const bags = line({
    packKind: PACK_KIND.fei_ding_zhuang,
    packWeight: 60,
    calculateId: '201',
    unitPrice: 0.65,
  });
  const prepared = await prepareAudioGoodsLine(bags, undefined, 0);
  expect(cellsOf(prepared)).toMatchObject({ saleNumber: 3, saleWeight: 180 });
  expect(cellsOf(withFigure(prepared, 'saleNumber', '4'))).toMatchObject({ saleWeight: 240 });
  // 150 is no longer 3 × 60, which marks the weight as said, so the next count leaves it alone.
  const weighed = withFigure(prepared, 'saleWeight', '150');
  expect(cellsOf(withFigure(weighed, 'saleNumber', '4'))).toMatchObject({
    saleNumber: '4',
    saleWeight: '150',
  });
});

it.each<[string, Record<string, string>, () => unknown]>([
  ['on the truck', { enableTruckWeight: 'true' }, () => configManager.setEnableTruckWeight(true)],
  [
    'by an average',
    { nonFixedProductSupportPackWeight: '1' },
    () => configManager.setLocalNonFixedProductSupportPackWeight(true),
  ],
])('leaves packs to be weighed that the person weighs %s', async (_, config, choose) => {
  setUpStall(config);
  // Truck weighing needs both the stall's setting and the person's own choice, so the choice is
  // made on top of the settings.
  await choose();
  const bags = line({ packKind: PACK_KIND.fei_ding_zhuang, packWeight: 60, unitPrice: 0.65 });
  const prepared = await prepareAudioGoodsLine(bags, undefined, 0);
  expect(cellsOf(prepared)).toMatchObject({ saleNumber: 3, saleWeight: 0 });
  // 0 differs from 3 × 60, so it counts as a weight of its own and a new count doesn't turn it
  // into 240.
  expect(cellsOf(withFigure(prepared, 'saleNumber', '4'))).toMatchObject({ saleWeight: 0 });
});
