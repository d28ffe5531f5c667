import type { ShiftReply } from '@/core/api/shiftReplies';
import { configManager } from '@/login/config/configManager';
import { setUpStall } from '@/testing/setUpStall';
import { createModelWithData, initialClassesCountDataModel } from './ClassesCountDataModel';
import { sortGoods } from './ClassesGoodsSaleTable';
import { createSaleCountDetailArray } from './faceAmountRows';

const at = (text: string) => new Date(text).getTime();

beforeEach(() =>
  setUpStall({
    tradeFee: JSON.stringify({ enable: true, showName: '交易费' }),
    billFee: JSON.stringify({ enable: false, showName: '票据费' }),
    packFee: JSON.stringify({ enable: true }),
    chargeOrderFree: JSON.stringify({ enable: false }),
  }),
);

test.each([
  ['2024-03-05T08:00', '2024-03-05T18:30', '03-05 08:00 至 18:30'],
  ['2024-03-05T08:00', '2024-03-06T02:00', '03-05 08:00 至 03-06 02:00'],
  ['2023-12-31T20:00', '2024-01-01T02:00', '2023-12-31 20:00 至 2024-01-01 02:00'],
])('a shift from %s to %s reads %s', (start, end, text) => {
  const model = createModelWithData({ startTime: at(start), endTime: String(at(end)) }, true);
  expect(model.handTimeStr).toBe(text);
});

test('shifts that aren’t found have nothing, while an open one has its employee before the first sale', () => {
  const reply: ShiftReply = { total: '0', startTime: 1, endTime: 2, employName: '李强', employType: '13' };
  expect(createModelWithData(reply, false)).toBe(initialClassesCountDataModel);
  expect(createModelWithData(reply, true)).toMatchObject({
    employName: '李强',
    employType: 13,
    startTime: 1,
  });
});

test('ways to pay keep their order, without those that brought nothing, and amounts may be texts', () => {
  jest
    .spyOn(configManager, 'getPayMethodConfigList')
    .mockReturnValue([
      { payMethod: 1, description: '现金', unselectedImg: '/cash.png', sort: 1 },
    ] as ReturnType<typeof configManager.getPayMethodConfigList>);
  const sale = (...amounts: (string | number)[]) =>
    createModelWithData(
      {
        dutySaleVO: {
          payMethodList: amounts.map((amount, index) => ({ payMethod: `${index + 1}`, amount })),
        },
      },
      true,
    ).dutySaleVO;
  expect(sale('9.5', '0.00', 100)).toMatchObject({
    payMethodList: [
      { title: '现金', amount: 9.5, icon: { uri: '/cash.png' }, payMethod: 1 },
      { title: '其他', amount: 100, icon: undefined, payMethod: 3 },
    ],
    maxPayAmount: 100,
  });
  expect(sale(-3).maxPayAmount).toBe(0);
  jest.restoreAllMocks();
});

test.each<[ShiftReply['dutySaleVO'], string[]]>([
  [{}, ['销售货款 0元', '合计 0元']],
  [{ goodsAmount: '0.1', tradeFee: 0.2, billFee: 0 }, ['销售货款 0.1元', '交易费 +0.2元', '合计 0.3元']],
  // The stall has given this one up since.
  [{ goodsAmount: 10, billFee: '7' }, ['销售货款 10元', '票据费 +7元', '合计 17元']],
  [
    { goodsAmount: 100, discountAmount: 5, overchargeAmount: 2, chargeOrderFree: 12.5, noteAmount: null },
    ['销售货款 100元', '优惠 -5元', '多收 +2元', '三轮车费 +12.5元', '合计 109.5元'],
  ],
  [{ packFee: 2 }, ['销售货款 0元', '包装费 +2元', '合计 2元']],
  [{ goodsAmount: -0.005 }, ['销售货款 -0.005元', '合计 0元']],
])('the face amount of %j is made of %j', (dutySaleVO, expected) => {
  const rows = createSaleCountDetailArray(createModelWithData({ dutySaleVO }, true).dutySaleVO);
  expect(rows.map(({ title, amount }) => `${title} ${amount}`)).toEqual(expected);
});

test('goods are sorted by what they brought, also where it comes as a text', () => {
  const list = ['30', 50, 10, '100'].map((goodsFullAmount, productId) => ({ productId, goodsFullAmount }));
  const amounts = (direction: 'down' | 'up') =>
    sortGoods(list, direction).map(({ goodsFullAmount }) => Number(goodsFullAmount));
  expect(amounts('down')).toEqual([100, 50, 30, 10]);
  expect(amounts('up')).toEqual([10, 30, 50, 100]);
});
