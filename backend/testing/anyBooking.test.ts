/*
 * Sends random sequences of requests to a stall and checks after every step that the books still
 * add up. Each sequence has its own seed. A step draws one of the `moves`, which picks its targets
 * from the books as they are by then, so later steps build on earlier ones. Many requests are
 * meant to be refused; those must leave the books unchanged, and none may end in an error of the
 * backend itself. The faults of the shifts are looked for once, at the end.
 */
import { num } from '@/core/num';
import { startOfDay } from '../common/days';
import { sumOf } from '../common/sumOf';
import { creditSince } from '../credit/debtors';
import { allGoods } from '../goods/findGoods';
import type { Order } from '../records';
import { handIdOf } from '../shifts/journal';
import { findShiftFaults } from './findShiftFaults';
import { logIn } from './testClient';
import { dice } from './testDice';
import { BLUE, CASH, MORNING, openWatchedStall, PRESTORE } from './testStall';

// Whatever is booked, in whatever order, the books add up; what is refused leaves no trace in them.

const ROUNDS = Number(process.env.ROUNDS ?? 12);
const STEPS = 40;
/** An error of the backend itself. */
const BROKEN = 500;

/**
 * A return is tested first, since it may name an origin order too and would otherwise be paid as a
 * change.
 */
const payPath = ({ isReturn, originOrderNo }: Partial<Order>) => {
  if (isReturn) return 'v650/returnCashier';
  return originOrderNo ? 'v640/modifyCashier' : 'v640/normalCashier';
};

// The choices of a sequence come from `roll`, seeded with its number, so the number in the title
// of a failed test tells which one to run again. An extra roll anywhere shifts the choices after
// it.
test.each([...Array(ROUNDS).keys()])('sequence %i', async (seed) => {
  const roll = dice(seed + 1);
  const counter = await openWatchedStall();
  const { backend, books, goodsNamed, line, order, withBaskets, withPrestore, findFaults } = counter;
  const people = [counter, await logIn(backend, '13800000002'), await logIn(backend, '13800000028')];
  // Each request comes from one of three people who are logged in, picked anew.
  const ask: typeof counter.ask = (...request) => people[roll(people.length)].ask(...request);
  // An empty list gives undefined despite the type, which is why callers use `?.` or a default.
  const pick = <T>(list: readonly T[]): T => list[roll(list.length)];
  // Listed twice, `withBaskets` comes up more often. Undefined is a sale without a known buyer and
  // becomes uid 0.
  const someBuyer = () => pick([withBaskets, withBaskets, withPrestore, undefined]);
  const someUid = () => someBuyer()?.personId ?? 0;
  const orders = () => [...books.orders.values()];
  const someOrderNo = () => pick(orders())?.orderNo ?? '1';
  /** One that was entered meanwhile, as a rule. */
  const someSlipNo = () => pick([...books.slips.keys()].slice(roll(4) ? -3 : 0));
  // The first memo, or undefined while there is none.
  const someMemoNo = () => [...books.memos.keys()][0];

  // `fields` is spread last, so a move can override the buyer or add an order number.
  const submit = (strategyEnum: string, fields: object = {}) => {
    const baskets = roll(2) ? { ...BLUE, basketCount: 1 } : {};
    const goods = [line('草莓', { saleNumber: 1 + roll(4), ...baskets })];
    const path = strategyEnum === 'CARTMEMO_ORDER' ? 'order/memo/add' : 'order/add';
    return ask(
      `POST saas ${path}`,
      order(goods, { strategyEnum, buyerUid: someUid(), cartId: roll(3), ...fields }),
    );
  };

  const someMethod = () => pick([CASH, 2, 3]);

  /** Settles an amount in some way, as a rule to the cent. */
  const give = (due: number) => {
    const basketCount = roll(3) ? 0 : roll(30);
    const discountAmount = roll(3) ? 0 : roll(20);
    const prepaid = roll(4) ? 0 : roll(100);
    // Each basket counts 15 towards the amount. Of 100 due, a discount of 5, 20 prepaid and 2
    // baskets leave 45. With 40 due and 3 baskets it is -5, so 5 go back to the buyer.
    const rest = num.minus(due, discountAmount, prepaid, 15 * basketCount);
    const back = Math.max(-rest, 0);
    // Half the time the exact rest is paid, otherwise any amount below 100, right or not. What
    // goes back is either refunded or kept as prestore.
    return {
      basketVoList: [{ ...BLUE, basketCount }],
      discountAmount,
      payMethodAmountList: [
        { payMethod: someMethod(), amount: roll(2) ? Math.max(rest, 0) : roll(100) },
        { payMethod: PRESTORE, amount: prepaid },
      ],
      ...(roll(2) ? { refundAmount: back, refundPayMethod: someMethod() } : { prestoreAmount: back }),
    };
  };
  // A return first reduces what the buyer owes, and only the rest is paid out: 100 returned with
  // 30 owed pays 70, with 150 owed nothing.
  const payOut = (amount: number, buyerUid: number) => {
    const owed = books.buyersById.get(buyerUid)?.creditAmount;
    return {
      payMethodAmountList: [{ payMethod: someMethod(), amount: Math.max(num.minus(amount, owed), 0) }],
    };
  };

  const someFee = () => pick(books.feeItems.filter(({ dictTypeCode }) => dictTypeCode === 'agentPayDict')).id;

  /** Own goods that come in, more or fewer than before if they have come in already. */
  const bring = (fields: object = {}) => {
    const names = roll(3) ? ['草莓'] : ['草莓', '苹果', '香蕉'];
    return {
      managerType: 2,
      capitationWay: 1 + roll(4),
      financeList: [],
      ...fields,
      productList: names.map((name) => ({ productId: goodsNamed(name).productId, purchaseNumber: roll(9) })),
    };
  };

  // Two times in three one of the last three, so that the moves meet again on fresh goods.
  const someStockIn = () => pick([...books.stockIns.values()].slice(roll(3) ? -3 : 0));

  /** From the catalogue: the last truck that had brought some may be deleted. */
  const productIdOf = (name: string) =>
    books.products.find(({ productName }) => productName === name)?.levels[0].productId;

  // The keys are drawn by name below, so a move added here takes part without further changes.
  // Each sends one request and gives back its answer.
  const moves: Record<string, () => Promise<{ code: number }>> = {
    truck: () => {
      const batch = { managerType: 1, supplierId: 801 + roll(3), carNo: 1 + roll(9999), capitationWay: 4 };
      const productList = ['胡萝卜', '黄瓜'].map((name) => ({
        productId: productIdOf(name),
        purchaseNumber: roll(9),
        purchaseWeight: roll(90),
      }));
      return ask('POST saas storage/v670/add', { ...batch, productList, financeList: [] });
    },
    deleteStockIn: () => ask('POST saas storage/v790/delete', { uuid: someStockIn().uuid }),
    count: () => {
      const { batchItemId, batchId } = pick(roll(2) ? [goodsNamed('草莓')] : allGoods(books));
      const productList = [{ batchItemId, batchId, number: roll(30), weight: roll(300) }];
      // The last argument has only nine values, so a sequence may well use the same one twice.
      return ask(`POST saas stock/v782/${pick(['takeStock', 'lostStock'])}`, { productList }, `C${roll(9)}`);
    },
    supplierFee: () => {
      const { uuid, batchId, lines } = someStockIn();
      // Goods with a batch are named by it. The others, with `batchId` 0, need the `uuid` and the
      // supplier of a line.
      const place = batchId ? { batchId } : { uuid, supplierPersonId: lines[0].supplierId };
      const { code } = pick(books.feeItems.filter(({ dictTypeCode }) => dictTypeCode === 'accountsAct'));
      const path = `batchFinance/add${batchId ? '' : 'StorageFinance'}`;
      return ask(`POST saas ${path}`, { ...place, code, amount: roll(50) }, `F${roll(9)}`);
    },
    stockIn: () => ask('POST saas storage/v670/add', bring(), roll(2) ? `S${roll(3)}` : ''),
    changeStockIn: () => {
      // Only stock-ins without a batch are changed here. If there are none, this step could not
      // read a `uuid`.
      const own = [...books.stockIns.values()].filter(({ batchId }) => batchId === 0);
      const { uuid } = pick(own.slice(-3));
      return ask('PUT saas storage/v622/update', bring({ uuid }), roll(2) ? `S${roll(3)}` : '');
    },
    // One time in three the order names a memo, if there is one.
    order: () => submit('ADD_ORDER', roll(3) ? {} : { orderNo: someMemoNo() }),
    change: () => submit('MODIFY_ORDER', { originOrderNo: someOrderNo() }),
    return: () => submit('RETURN_ORDER', { originOrderNo: roll(2) ? someOrderNo() : '' }),
    memo: () => submit('CARTMEMO_ORDER'),
    forPay: () => ask('POST saas cartMemo/forPay', { buyerUid: 0, orderNoList: [someMemoNo()] }),
    pay: () => {
      const unpaid = orders().filter(({ checkout }) => !checkout);
      // Memos can be paid as well as orders. If nothing is unpaid, the request goes out without an
      // order number and with 0 due.
      const due: Partial<Order> = pick<Partial<Order>>([...unpaid, ...books.memos.values()]) ?? {};
      const { orderNo, orderSaleAmount = 0, isReturn, keepsPayments } = due;
      // One time in four the payment names a buyer drawn at random instead of the order's own.
      const buyerUid = roll(4) ? (due.buyerUid ?? 0) : someUid();
      // An order that keeps its earlier payments is sent without new ones.
      const given = isReturn ? payOut(orderSaleAmount, buyerUid) : keepsPayments ? {} : give(orderSaleAmount);
      return ask(`POST saas order/${payPath(due)}`, { ...given, orderNo, buyerUid });
    },
    void: () => {
      // Slips are voided by the same route as orders, so their numbers are tried here too.
      const orderNo = roll(3) ? someOrderNo() : someSlipNo();
      const path = handIdOf(books, orderNo) ? 'cancelOrRefundHandSaleOrder' : 'cancelOrRefundOrder';
      return ask(`PUT main vrnOrder/sale/v408/${path}/${orderNo}`, {});
    },
    handOver: () => ask('POST main vrnStat/data/duty/handAccRecOpera', {}),
    money: () =>
      ask('POST saas agentPay/add', {
        amount: `${roll(90)}.5`,
        method: someMethod(),
        categoryId: someFee(),
        imgs: [],
      }),
    slip: () => ask('POST saas order/bt/add', { buyerUid: someUid(), creditAmount: roll(300) }),
    changeSlip: () =>
      ask('POST saas order/bt/modify', {
        orderNo: someSlipNo(),
        buyerUid: someUid(),
        creditAmount: roll(300),
      }),
    undo: () => ask('POST main vrnOrder/sale/undoRepayment', { uuid: pick([...books.repayments.keys()]) }),
    repay: () => {
      const buyer = someBuyer();
      // Half the time the buyer's last debt is paid by its number, otherwise all his credit
      // without naming any.
      const latest = roll(2) ? buyer?.debts.at(-1) : undefined;
      const due = latest?.amount ?? buyer?.creditAmount ?? 0;
      const chosen = latest ? { orderNoList: [latest.orderNo] } : {};
      return ask('POST saas repayment/add', { ...give(due), ...chosen, buyerUid: buyer?.personId ?? 0 });
    },
  };

  /** The home page states how its figures belong together. */
  const findHomeFaults = async (): Promise<string[]> => {
    // Asked through `counter` and not the random `ask`, so the checks use up no rolls.
    const home = (await counter.ask('GET saas index')).data;
    const [sales, credit] = await Promise.all(
      [1, 2].map(async (type) => (await counter.ask(`GET saas index/trend?type=${type}`)).data.at(-1).amount),
    );
    // Money received is sales, repaid older debts and other income, less expenses and what was
    // sold on credit today: 500 + 80 + 20 - 50 - 150 = 400. It must also equal the sum over the
    // ways of paying.
    const received = num.minus(
      num.plus(num.plus(home.todaySaleAmount, home.historyRepayAmount), home.otherIncomeAmount),
      home.expendAmount,
      home.todayCreditAmount,
    );
    const byMethod = sumOf(home.payTypeResults as { payAmount: number }[], ({ payAmount }) => payAmount);
    // Today's credit is worked out a third way, from the buyers themselves, and must match both
    // the home page and the trend.
    const open = sumOf(books.buyers, (buyer) => creditSince(books, buyer, startOfDay(MORNING)));
    return [
      ...(home.todayReceiptAmount === received
        ? []
        : [`received ${home.todayReceiptAmount}, not ${received}`]),
      ...(home.todayReceiptAmount === byMethod ? [] : [`received ${home.todayReceiptAmount} by ${byMethod}`]),
      ...(home.todaySaleAmount === sales ? [] : [`sold ${home.todaySaleAmount}, in the trend ${sales}`]),
      ...(home.todayCreditAmount === credit && credit === open ? [] : [`credit ${credit}, open ${open}`]),
    ];
  };

  const steps: string[] = [];
  // A refused request is judged by this text alone. A new kind of booking has to be added here to
  // be covered.
  const inBooks = () =>
    JSON.stringify([
      books.buyers,
      orders(),
      [...books.slips.values()],
      [...books.repayments.values()],
      [...books.stockIns.values()],
      [...books.stockCounts.values()],
      [...books.supplierFees.values()],
      [...books.moneyEntries.values()],
      allGoods(books).map(({ stock }) => stock),
    ]);
  for (let step = 0; step < STEPS; step += 1) {
    // The repeated names make some moves likelier: `pay` has three chances, `order`, `repay` and
    // `change` two, the others one.
    const name = pick([...Object.keys(moves), 'pay', 'pay', 'order', 'repay', 'change']);
    const before = inBooks();
    const { code } = await moves[name]();
    steps.push(`${name} ${code}`);
    const faults = [...findFaults(), ...(await findHomeFaults())];
    // The steps stand on both sides so that they never differ but are printed with a failure,
    // showing how the books got there.
    expect({ steps, faults }).toEqual({ steps, faults: [] });
    expect(code).not.toBe(BROKEN);
    // Compares with the text taken just before the request, so the trace is pinned to this one
    // step.
    if (code !== 200)
      expect({ steps, hasChanged: inBooks() !== before }).toEqual({ steps, hasChanged: false });
  }
  const faults = await findShiftFaults(counter);
  expect({ steps, faults }).toEqual({ steps, faults: [] });
});
