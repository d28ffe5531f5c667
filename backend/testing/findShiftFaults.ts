/*
 * Compares the totals reported for shifts with the lists and pages behind them, and returns one
 * sentence for each amount that differs. All closed shifts are asked for together, then one by
 * one, then the open ones by their person. Within such a round the summary comes first, because
 * its balanceSn addresses the pages read later. An empty array means that everything agreed.
 */
import { logIn } from './testClient';
import type { openStall } from './testStall';

type OpenStall = Pick<Awaited<ReturnType<typeof openStall>>, 'backend' | 'books' | 'ask'>;

/** What stands behind the figures of shifts comes to them, for each shift and for all that are closed. */
export async function findShiftFaults({ backend, books, ask }: OpenStall): Promise<string[]> {
  const closed = books.shifts.filter(({ handTime }) => handTime).map(({ id }) => id);
  const open = books.shifts.filter(({ handTime }) => !handTime).map(({ personId }) => personId);
  const faults: string[] = [];
  const { accessToken } = await logIn(backend, '13800000001');
  // The page has to contain a question mark already, since the token is appended with an
  // ampersand.
  const totalOn = async (page: string): Promise<number> => {
    const reply = await backend.fetch(new Request(`http://127.0.0.1/${page}&accessToken=${accessToken}`));
    // Takes the first bold amount that ends in 元. The commas have to go before the conversion:
    // "1,234.50" would become NaN, which equals no figure.
    const [, total = ''] = /<b>(.*?)元/.exec(await reply.text()) ?? [];
    return Number(total.replaceAll(',', ''));
  };
  for (const chosen of [
    { handIdList: closed },
    ...closed.map((id) => ({ handIdList: [id] })),
    ...open.map((employUid) => ({ employUid })),
  ]) {
    const read = async (path: string, fields: object = {}) =>
      (await ask(`POST main vrnStat/data/duty/${path}`, { ...chosen, ...fields })).data;
    // One list is counted by its length below, so all of it has to fit on this single page.
    const page = { pageNo: 1, pageSize: 1000 };
    const { dutySaleVO: figures, productStat, balanceSn } = await read('v404/data');
    const dutyOperateList = 'handIdList' in chosen && chosen.handIdList.map((handId) => ({ handId }));
    const orders = await read('order/summary', { dutyOperateList });
    const onCredit = await read('order/summary', { dutyOperateList, type: 2 });
    // String joins the ids with commas: shifts 3 and 5 become handIdList "3,5", escaped for the
    // address.
    const spending = `app-sale-statistic-spend-record?${new URLSearchParams(
      Object.entries(chosen).map(([name, value]) => [name, String(value)]),
    )}`;
    const corrected = await read('InvalidOrChangeOrderList', page);
    const told = {
      orderSaleAmount: orders.saleAmount,
      workCount: orders.orderCount,
      creditAmount: onCredit.totalCreditAmount,
      hisRepayAmount: (await read('hisReapList', page)).repayAmount,
      todayRepayAmount: (await read('todayRepayList', page)).repayAmount,
      invalidOrChangeCount: corrected.saleOrderPage.pageList.length,
      goodsAmount: productStat.goodsAmount,
      discountAmount: productStat.discountAmount,
      paymentAmount: await totalOn(`app-classes-income-and-expend?sn=${balanceSn}&payType=0`),
      expendAmount: await totalOn(`${spending}&payType=OUTGOING`),
      otherIncomeAmount: await totalOn(`${spending}&payType=INCOME`),
    };
    for (const { payMethod, amount } of figures.payMethodList) {
      const total = await totalOn(`app-classes-income-and-expend?sn=${balanceSn}&payType=${payMethod}`);
      if (total !== amount) faults.push(`${amount} came in by ${payMethod}, on its page ${total}`);
    }
    // The keys of told double as names in figures. A figure that is absent there is undefined, and
    // so reported too.
    for (const [name, amount] of Object.entries(told)) {
      if (figures[name] !== amount)
        faults.push(`${name} of ${JSON.stringify(chosen)} is ${figures[name]}, behind it ${amount}`);
    }
  }
  return faults;
}
