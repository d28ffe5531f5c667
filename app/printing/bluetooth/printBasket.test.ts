/*
 * Draws the receipt for handed-back baskets as text and compares the rows. One test pins a whole
 * receipt, the other what becomes of amounts of 0 or an empty text. Both set up the stall first,
 * because the printing code reads names and address from shared settings rather than from its
 * arguments.
 */
import { at, draw, setUpIssuer } from '@/testing/receipts';
import { printBasket } from './printBasket';

test('baskets that were handed back', async () => {
  setUpIssuer();
  // The clock stands one second after operaTime, so the drawn receipt tells which rows use the
  // time of collection (05:02:00) and which the time of printing (05:02:01).
  jest.spyOn(Date, 'now').mockReturnValue(at(5, 2, 1));
  const receipt = printBasket({
    buyerName: '临时客户',
    operaTime: at(5, 2),
    basketVoList: [
      { basketName: '蓝筐', basketCount: 3, basketUnitPrice: 10, basketAmount: 30 },
      { basketName: '大号加厚黑筐', basketCount: 12, basketUnitPrice: 15.5, basketAmount: 186 },
    ],
    totalBasketAmount: 216,
    creditAmount: 200,
    refundAmount: 16,
    refundPayMethod: 1,
    beforeCreditAmount: 500,
    buyerCreditAmount: 300,
  });
  expect(await draw(receipt)).toBe(`
B |收筐凭证
S |[买家联]
  |
M |               江北农产品批发市场
  |
B |            青禾蔬菜商行
  |
M |买家：贵宾客户
s |收筐时间:2024-05-10 05:02:00
s |--------------------收筐信息--------------------
s |1.蓝筐      3个         10元/个     30元
s |2.大号加厚黑12个        15.5元/个   186元
s |筐
s |------------------------------------------------
M |收筐合计:216
M |抵扣赊欠:200
M |实    退:16(现金)
s |------------------------------------------------
s |截止 2024-05-10 05:02:01 您在本商行:
M |前欠:500
M |总欠:300
  |
s |收 银 员:陈立
s |商行地址:A区12号
s |打印时间:2024-05-10 05:02:01
  |
  |
`);
});

test('what is 0 is left out, also as a text, but not that nothing is owed any more', async () => {
  setUpIssuer();
  const receipt = printBasket({
    buyerName: '王建军',
    totalBasketAmount: '216.00',
    creditAmount: '216.00',
    refundAmount: '0.00',
    prestoreAmount: '0',
    beforeCreditAmount: 216,
    buyerCreditAmount: '',
  });
  const paper = await draw(receipt);
  expect(paper).toContain('M |抵扣赊欠:216.00\ns |---');
  // An empty buyerCreditAmount still gives a row with 0, because 216 was owed before.
  expect(paper).toContain('M |前欠:216\nM |总欠:0\n');
});
