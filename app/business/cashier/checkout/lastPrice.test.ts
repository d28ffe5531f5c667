import { UserInfoManager } from '@/login/UserInfoManager';
import { storage } from '@/platform/storage';
import { getLastBuyerPriceFromStorage, getLastPrice, ifNeedPrompt, saveOrderCache } from './lastPrice';

const enterStall = (stallId: number) => UserInfoManager.getInstance().setUserInfo({ stallId });

it('keeps prices by goods, unit and measure, for the stall and the buyer', async () => {
  enterStall(12);
  const byWeight = { batchItemId: 345, productId: 9, unitKey: 'K', extend3: '元/斤', unitPrice: 2.5 };
  saveOrderCache([byWeight, { batchItemId: 0, productId: 9, extend3: '元/件' }], 67);
  expect(storage.getText('PRICE_CACHE_12_345_K_Weight')).toBe('2.5');
  expect(storage.getText('PRICE_CACHE_12_345_K_Weight_67')).toBe('2.5');
  expect(storage.getText('PRICE_CACHE_12_9__Amount')).toBe('0');
  expect(await getLastPrice({ ...byWeight, extend3: '元/公斤' })).toBe('2.5');
  expect(await getLastBuyerPriceFromStorage(byWeight, 67)).toBe('2.5');

  saveOrderCache([{ ...byWeight, unitPrice: 3 }], 0);
  expect(await getLastPrice(byWeight)).toBe('3');
  expect(await getLastBuyerPriceFromStorage(byWeight, 67)).toBe('2.5');
  expect(await getLastBuyerPriceFromStorage(byWeight, 0)).toBeNull();
  enterStall(13);
  expect(await getLastPrice(byWeight)).toBeNull();
});

it.each([
  [null, 5, false],
  ['10', 0, false],
  ['10', 13, false],
  ['10', 13.01, true],
  ['10', 7, false],
  ['10', 6.99, true],
  // 1.3 × 1.1 is 1.4300000000000002 in binary numbers, and 0.7 × 0.1 is 0.06999999999999999.
  ['0.1', 0.07, false],
  ['1.1', 1.43, false],
  ['0', 1, true],
])('after %s, %s needs a look: %s', (lastPrice, newPrice, expected) => {
  expect(ifNeedPrompt(lastPrice, newPrice)).toBe(expected);
});
