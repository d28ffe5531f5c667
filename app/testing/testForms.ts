/*
 * Describes forms as data, from the route and its parameters to the taps, the button that sends
 * them and the path of the request that books them. `openForm` brings one of them on screen in a
 * fixed order: `prepare`, `params`, `onTheWay`, `enter`, the page itself, then `choose`. So
 * `params` can read what `prepare` has changed, and `choose` can press what is already drawn.
 * Filling in and sending are left to the caller, who gets the taps from `fill`. Several entries
 * look up buyers, goods or texts by name, so they depend on what the counter's books hold.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BuyerAction } from '../business/buyer/actions/BuyerAction';
import { SHOP_ACTION_TYPES } from '../business/cashier/cart/state';
import { CashAction } from '../business/cashier/checkout/CashAction';
import { getStockProductList } from '../business/stock/requests';
import {
  changeShipperNameWithLastProducts,
  cleanBatchData,
} from '../business/stock/stockIn/changeShipperName';
import { configDBHandle } from '../business/stock/stockIn/configDBHandle';
import { CashType } from '../core/CashType';
import { supplierConstant } from '../core/constants';
import { navigatorTool } from '../core/navigation/navigatorTool';
import type { RouteName } from '../core/navigation/routes';
import { MINI_ORDER_ACTION_TYPES } from '../login/miniActionTypes';
import type { Counter } from './openCounter';
import { openScreen } from './openScreen';
import { ownStockInOf } from './pageParams';
import type { Tap } from './take';

// Forms, and the taps that fill them in. For tests that hold for all of them.

export interface TestForm {
  route: RouteName;
  /**
   * Called after `prepare` and before `enter`. It may ask the backend first; without it the page
   * gets an empty object.
   */
  params?: (counter: Counter) => object | Promise<object>;
  /** What has been done before anybody thinks of the form. */
  prepare?: (counter: Counter) => unknown;
  /** The last step to the form. */
  enter?: (counter: Counter) => unknown;
  /** What is chosen on other pages, once the form is open. */
  choose?: (counter: Counter) => unknown;
  /** Enters a figure, and whatever else the form wants. */
  fill: (figure: string) => readonly Tap[];
  /** The user is asked before it is booked. */
  asks?: true;
  /** The button or key that sends it. */
  send: string;
  /** The request that books it. */
  path: string;
}

/**
 * Throws with the name, so that a change to the books shows up here and not as an undefined id in
 * some form.
 */
const findBuyer = ({ buyers }: Counter['books'], name: string) => {
  const found = buyers.find((buyer) => buyer.name === name);
  if (!found) throw new Error(`No buyer named ${name}`);
  return found;
};

/** Somebody who owes a lot, whatever is repaid meanwhile. */
const buyerOf = ({ books }: Counter) => {
  // Renamed to what the routes and `cashRepaymentOnPress` take. The amount is read at each call,
  // so it is the one the books hold at that moment.
  const { personId: buyerId, name: buyerName, creditAmount } = findBuyer(books, '朱志山超市');
  return { buyerId, buyerName, creditAmount };
};

const findOwnGoods = async () => {
  // A request of its own, so the network has to work when `params` runs. A reply with another code
  // than 200 ends in the same error as a list without a match.
  const reply = await getStockProductList({ saleType: 2, withStock: true });
  const row = reply.code === 200 && reply.data.find(({ packKind }) => packKind === 1);
  if (!row) throw new Error('No own goods in fixed packs');
  // Own goods have no batch here: the product id stands in for the batch item, and the batch is 0.
  return { ...row, batchItemId: row.productId ?? 0, batchId: 0 };
};

/**
 * One tap for the whole figure. `take` presses the back key nine times and then each character, so
 * '12.5' takes four more presses.
 */
const onKeyboard = (figure: string) => [{ figure }];
/**
 * The figure goes into `field`, and the other taps follow it: `into('赊欠限额', ['买家姓名',
 * '新来的'])('500')` gives the limit 500 first and then the name.
 */
const into =
  (field: string, ...more: Tap[]) =>
  (text: string): Tap[] => [[field, text], ...more];
/**
 * Ignores the figure: such a form is complete as soon as it is open.
 */
const justSend = () => [];

/** The sale is for somebody with a limit. */
const chooseBuyer = ({ books, store }: Counter) => {
  // Returns what the dispatch returns, so `openForm` can await it as `prepare`. As `enter` it
  // isn't awaited, and `settled` waits instead.
  const { name, personId } = findBuyer(books, '王建军');
  return store.dispatch(CashAction.changeBuyer(name, personId));
};
/**
 * Takes the number first, so that an entry can fix it: 2 for the ordinary sales, 200 for the one
 * beyond the limit. The goods must be in the cart before the order is made from it, hence the
 * awaits.
 */
const order = (saleNumber: number) => async (counter: Counter) => {
  await counter.add('苹果', saleNumber);
  await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
};
/**
 * Shared by the three sales, which spread it and add how much is sold and which button ends it.
 * The order is made in `prepare`, and the buyer is chosen only in `enter`. `as const` keeps
 * `route` a literal, which `TestForm` demands.
 */
const payScreen = {
  route: 'Gathering',
  params: () => ({ type: CashType.cash, callback: () => {} }),
  enter: chooseBuyer,
  path: 'order/v640/normalCashier',
} as const;

/** What the page would answer that a button leads to. */
function answer(button: string, name: string, value: unknown): void {
  // The press then only records where it would lead, and the form stays on screen.
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  fireEvent.press(screen.getByText(button));
  // Has to be read before `mockRestore`, which also forgets the calls. `name` is the callback
  // among the route's parameters.
  const params = push.mock.lastCall?.[1] as Record<string, (value: unknown) => void>;
  push.mockRestore();
  // Called once the real `push` is back. `act` is needed because the callback changes a form that
  // is already drawn.
  act(() => params[name](value));
}

const firstProductOf = ({ books }: Counter) => books.products[0].id;

export const testForms = {
  'an expense': {
    route: 'InputSpend',
    fill: into('请输入金额'),
    send: '保存',
    path: 'agentPay/add',
  },
  'a fee': {
    route: 'AddFee',
    params: ({ books }) => ({ batchId: String(books.batches[0].id) }),
    fill: into('请输入金额'),
    send: '保存',
    path: 'batchFinance/add',
  },
  'a credit slip': {
    route: 'MiniChangeWhiteOrder',
    // Puts into the store what the choice of a buyer would leave there. The form is open by now,
    // so the dispatch has to run inside `act`.
    choose(counter) {
      const { buyerId: personId, buyerName: name } = buyerOf(counter);
      const data = { buyerInfo: { personId, name } };
      act(() => counter.store.dispatch({ type: MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE, data }));
    },
    fill: into('赊欠金额'),
    send: '确定',
    path: 'order/bt/add',
  },
  'a changed credit slip': {
    route: 'CreditImportFormPage',
    // Looks for a slip whose debt is still the full amount: one over 500 with a debt of 500 fits,
    // but after a repayment of 200 the debt is 300 and it doesn't. If none fits, the fields taken
    // from the slip are undefined.
    params({ books }) {
      const slips = [...books.slips.values()];
      // Nothing of it was repaid.
      const slip = slips.find(({ orderNo, orderSaleAmount }) =>
        books.buyers.some(({ debts }) =>
          debts.some((debt) => debt.orderNo === orderNo && debt.amount === orderSaleAmount),
        ),
      );
      return {
        ...slip,
        creditAmount: slip?.orderSaleAmount,
        buyerId: slip?.buyerUid,
        back2Parent: true,
      };
    },
    // The order matters, since `take` stops at the first thing that isn't there: the note's field
    // is typed into only after '备注' was pressed. The figure 12 also ends up in the note, as
    // '白菜:12'.
    fill: (figure) => [['请输入金额', figure], '备注', ['请输入备注', `白菜:${figure}`], '确定'],
    send: '提交',
    path: 'order/bt/modify',
  },
  'a truck': {
    route: 'SaleBatchAdd',
    // Both must be done before `choose`: the batch in the store is emptied, and the setting for
    // filling in the last products is on when the supplier changes.
    prepare({ store }) {
      store.dispatch(cleanBatchData());
      configDBHandle.updateOrSaveConfig(supplierConstant.enableFillLastProducts, '1');
    },
    // The dispatch isn't awaited here; the last `act` of `openForm` waits for what it sets off.
    choose: ({ store }) =>
      act(async () => {
        const supplier = { value: '李国强', id: 803, stallSaleMethod: 1 };
        void store.dispatch(changeShipperNameWithLastProducts(supplier));
      }),
    fill: (figure) => ['批次说明/车牌号', ['请输入批次说明/车牌号', figure], '确定'],
    send: '确定',
    path: 'storage/v670/add',
  },
  'a changed truck': {
    route: 'SaleBatchAdd',
    params: ({ books }) => ({ tag: 'edit', uuid: books.batches[0].uuid }),
    fill: into('批次号'),
    send: '确定',
    path: 'storage/v622/update',
  },
  'own goods with a fee': {
    route: 'SaleGoodAdd',
    // Presses the form's own buttons and answers for the pages behind them, first with goods and
    // then with a fee. All amounts are fixed here, so the form has nothing left to fill in.
    choose({ books }) {
      const apples = books.goods.find(({ productName }) => productName === '苹果');
      const row = { productId: apples?.productId, productName: '苹果', packKind: 1, packWeight: 20 };
      answer('添加货品', 'onGoodsChosen', [{ ...row, purchaseNumber: 3 }]);
      // The first enabled item with this attribute. Without one the fee has neither category nor
      // name.
      const item = books.feeItems.find(({ attribute, enable }) => attribute === '2' && enable);
      const fee = {
        amount: 30,
        method: 1,
        categoryId: item?.id,
        value: item?.value,
        financeType: 1,
        imgs: [],
      };
      answer('添加费用', 'onEntered', { ...fee, supplierPersonIdList: [0], supplierNameList: ['无货主'] });
    },
    fill: justSend,
    send: '确定',
    path: 'storage/v670/add',
  },
  'changed own goods': {
    route: 'SaleGoodAdd',
    params: (counter) => ({ tag: 'edit', uuid: ownStockInOf(counter)?.uuid }),
    fill: (figure) => ['请输入备注', ['请输入备注', figure], '确定'],
    send: '确定',
    path: 'storage/v622/update',
  },
  'a loss': {
    route: 'EditStock',
    // Shares its route with the count below; only `type` makes it a loss.
    params: async () => ({ type: 'lostStock', goods: await findOwnGoods() }),
    fill: onKeyboard,
    send: '确定报损',
    path: 'stock/v782/lostStock',
  },
  'a count': {
    route: 'EditStock',
    params: async () => ({ goods: await findOwnGoods() }),
    fill: onKeyboard,
    send: '确定盘点',
    path: 'stock/v782/takeStock',
  },
  'a repayment': {
    route: 'Gathering',
    params: () => ({ type: CashType.repayment, callback: () => {} }),
    // Runs right before the page opens, so the repayment starts from the amount owed at that
    // moment.
    enter: (counter) => counter.store.dispatch(BuyerAction.cashRepaymentOnPress(buyerOf(counter))),
    fill: onKeyboard,
    send: '还款',
    path: 'repayment/add',
  },
  'a collection of baskets': {
    route: 'ReturnBasket',
    params(counter) {
      // Takes `creditAmount` out and passes it under the two names below: a debt of 500 arrives as
      // 500 in both.
      const { creditAmount, ...buyer } = buyerOf(counter);
      return { ...buyer, buyerCreditAmount: creditAmount, orderCreditAmount: creditAmount };
    },
    fill: onKeyboard,
    send: '确定',
    path: 'basket/receive/add',
  },
  'a paid sale': { ...payScreen, prepare: order(2), fill: justSend, send: '收银' },
  'a sale on credit': { ...payScreen, prepare: order(2), fill: justSend, send: '整单赊账' },
  'a sale beyond the limit': {
    ...payScreen,
    prepare: order(200),
    fill: justSend,
    asks: true,
    send: '整单赊账',
  },
  'an order': {
    route: 'ShopCar',
    prepare: ({ add }) => add('苹果', 2),
    enter: chooseBuyer,
    fill: justSend,
    send: '下单',
    path: 'order/add',
  },
  'a memo order': {
    route: 'ShopCar',
    prepare: ({ add }) => add('苹果', 2),
    enter: chooseBuyer,
    fill: justSend,
    send: '开码单',
    path: 'order/memo/add',
  },
  'a line of the cart': {
    route: 'CashGoodsAdd',
    // `prepare` comes first, so the buyer is already chosen when the goods are looked up.
    params: async ({ findGoods }) => ({ goods: await findGoods('苹果') }),
    prepare: chooseBuyer,
    fill: onKeyboard,
    send: '确定',
    path: 'cashier/calculate',
  },
  'returned goods': {
    route: 'CashGoodsAdd',
    params: async ({ findGoods }) => ({ goods: await findGoods('苹果') }),
    // The route and the request are those of an ordinary cart line; this switch in the store is
    // what makes it a return.
    prepare: ({ store }) =>
      store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_CASH_TYPE, data: CashType.returnGood }),
    fill: onKeyboard,
    send: '确定',
    path: 'cashier/calculate',
  },
  'a completed memo order': {
    route: 'ComplementWeightAndPrice',
    params: ({ books }) => ({ orderNo: [...books.memos.keys()][0] }),
    // The line is pressed before the figure is entered. Its text holds number and name, so the
    // first memo in the books has to begin with these goods.
    fill: (figure) => ['1.小白菜', { figure }],
    send: '确定',
    path: 'cartMemo/app/replenish',
  },
  'new goods': {
    route: 'GoodsAdd',
    params: () => ({ addName: '莲雾' }),
    fill: into('货品规格'),
    send: '保存',
    path: 'product/addProduct',
  },
  'new graded goods': {
    route: 'GoodsAdd',
    params: () => ({ addName: '莲雾' }),
    // Changes the books themselves, and before the page opens.
    prepare({ books }) {
      books.lastUniteStock = true;
    },
    // '分级' comes first, because `take` gives up if the field for the grade isn't on screen.
    fill: (figure) => ['分级', ['货品等级', '大'], ['货品规格', figure]],
    send: '保存',
    path: 'product/addProduct',
  },
  'changed goods': {
    route: 'GoodsAdd',
    params: (counter) => ({ productId: firstProductOf(counter) }),
    fill: into('销售单价'),
    send: '保存',
    path: 'product/updateProduct',
  },
  'new goods of the smallest edition': {
    route: 'MiniAddProduct',
    fill: into('销售单价', ['货品名称', '莲雾']),
    send: '保存',
    path: 'product/addProduct',
  },
  'changed goods of the smallest edition': {
    route: 'MiniAddProduct',
    // The same product as in the entry for `GoodsAdd`, but this route calls the parameter `id`.
    params: (counter) => ({ id: firstProductOf(counter) }),
    fill: into('销售单价'),
    send: '保存',
    path: 'product/updateProduct',
  },
  'a buyer': {
    route: 'AddBuyerFormPage',
    params: () => ({ tag: 'addBuyer' }),
    fill: into('赊欠限额', ['买家姓名', '新来的']),
    send: '保存',
    path: 'customer/add',
  },
  'a buyer who sounds like another': {
    route: 'AddBuyerFormPage',
    // Not a slip: the name typed below differs in one character from that of the buyer in
    // `chooseBuyer` and sounds the same, which is why this entry has `asks`.
    params: () => ({ tag: 'addBuyer' }),
    fill: into('赊欠限额', ['买家姓名', '王健军']),
    asks: true,
    send: '保存',
    path: 'customer/add',
  },
  'a changed buyer': {
    route: 'AddBuyerFormPage',
    params: (counter) => ({ tag: 'modifyBuyer', ...buyerOf(counter) }),
    fill: into('赊欠限额'),
    send: '保存',
    path: 'customer/update',
  },
  'a changed buyer of the smallest edition': {
    route: 'MiniAddBuyer',
    params: buyerOf,
    fill: into('姓名'),
    send: '保存',
    path: 'customer/update',
  },
  'a buyer who buys for another': {
    route: 'SelectBuyerMerge',
    params: buyerOf,
    // Only a name to press, so the figure goes unused.
    fill: () => ['吕伟民'],
    send: '确定',
    path: 'customer/merge',
  },
  'an employee': {
    route: 'ModifyEmployeeFormPage',
    fill: into('姓名', ['电话号码', '13900000001']),
    send: '保存',
    path: 'employ/v640/add',
  },
  'a changed employee': {
    route: 'ModifyEmployeeFormPage',
    params: () => ({ tag: 'edit', id: 2 }),
    fill: into('姓名'),
    send: '保存',
    path: 'employ/v640/update',
  },
  'a changed supplier': {
    route: 'ModifySupplierFormPage',
    params: () => ({ tag: 'EditSupplier', personId: 801, routeSaleType: 1 }),
    fill: into('备注'),
    send: '保存',
    path: 'supplier/update',
  },
  'who may write a batch’s orders': {
    route: 'AssignInvoicer',
    params: ({ books }) => ({ batchId: books.batches[0].id }),
    fill: () => ['周敏'],
    send: '确定',
    path: 'batchResource/assignInvoicer',
  },
} satisfies Record<string, TestForm>;

interface Way {
  /** The pages under the form. */
  below?: readonly RouteName[];
  /** Runs before the last step to the form. */
  onTheWay?: () => void;
}

/**
 * Resolves to what `openScreen` returns, with the form open and its choices made, but not yet
 * filled in.
 */
export async function openForm(counter: Counter, form: TestForm, { below = [], onTheWay }: Way = {}) {
  await form.prepare?.(counter);
  const params = { ...(await form.params?.(counter)) } as Record<string, unknown>;
  // Requests made by `prepare` and `params` are over by now, so whatever this changes first meets
  // `enter` and the page.
  onTheWay?.();
  await act(async () => {
    // Not awaited itself: `settled` waits for what it started, inside the same `act`.
    void form.enter?.(counter);
    await counter.settled();
  });
  // The cast picks one route name for the generic signature, as the real one is known only at run
  // time; the page opened is still that of `form.route`.
  const page = await openScreen({ ...counter, below }, form.route as 'Message', params);
  // Only now, because some forms press buttons of the page here.
  await form.choose?.(counter);
  await act(counter.settled);
  return page;
}
