import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import type { CountedGoods } from '@/business/stock/count/EditStockParams';
import { getStockProductList } from '@/business/stock/requests';
import {
  changeShipperNameWithLastProducts,
  cleanBatchData,
} from '@/business/stock/stockIn/changeShipperName';
import { configDBHandle } from '@/business/stock/stockIn/configDBHandle';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import type { Buyer } from '../../../backend/records';
import { dice } from '../../../backend/testing/testDice';
import { CashType } from '../CashType';
import { supplierConstant } from '../constants';

// Whatever gets lost, and whenever the user leaves, comes back or goes on to the next one: each form books what the rule of
// `docs/architecture.md` says, on its real screen.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/common/component/press/useIsSettled', () => ({ useIsSettled: () => () => true }));
jest.mock('@/printing/startPrinter');
jest.mock('@/common/component/business/share/showToastOrPicShare');

const ROUNDS = Number(process.env.ROUNDS ?? 16);
const STEPS = 9;
const MINUTE = 60_000;

const clock = Date.now;
const start = clock();
let passed = 0;
const passTime = (milliseconds: number) => {
  passed += milliseconds;
};
jest.spyOn(Date, 'now').mockImplementation(() => clock() + passed);
jest.spyOn(performance, 'now').mockImplementation(() => clock() - start + passed);
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();

/** A form in which somebody enters a figure. */
interface TestForm {
  path: string;
  /** Of what a form sends, the books keep the first; else the last. */
  keepsFirst?: true;
  /** What was typed is there again when the page is opened once more. */
  keepsDraft?: true;
  open: () => Promise<unknown>;
  type: (figure: number) => unknown;
  send: () => Promise<void>;
  /** All figures that the books hold. */
  read: () => number[];
}

let counter: Counter;
/** Somebody who owes a lot. */
let debtor: Buyer;
const press = async (name: string) => {
  passTime(3000);
  fireEvent.press(screen.getAllByText(name).slice(-1)[0], { nativeEvent: { timeStamp: performance.now() } });
  await act(counter.settled);
};
/** On the number keyboard. */
const tap = (...keys: string[]) => {
  for (const key of keys) fireEvent(screen.getByLabelText(key), 'accessibilityTap');
};
const tapFigure = (figure: number) => tap(...Array<string>(9).fill('回退'), ...String(figure));
const commit = async (key: string) => {
  passTime(3000);
  tap(key);
  await act(counter.settled);
};
const typeInto = (label: string) => (figure: number) =>
  fireEvent.changeText(screen.getByLabelText(label), String(figure));
const findOwnGoods = async (): Promise<CountedGoods> => {
  const reply = await getStockProductList({ saleType: 2, withStock: true });
  const row = reply.code === 200 && reply.data.find(({ packKind }) => packKind === 1);
  if (!row) throw new Error('No own goods in fixed packs');
  return { ...row, batchItemId: row.productId ?? 0, batchId: 0 };
};
const readCounts = () =>
  [...counter.books.stockCounts.values()].map(({ content }) => Number(JSON.parse(content)[1].number));

const forms: Record<string, () => TestForm> = {
  'an expense': () => ({
    path: 'agentPay/add',
    keepsFirst: true,
    open: () => openScreen(counter, 'InputSpend'),
    type: (figure) => fireEvent.changeText(screen.getByPlaceholderText('请输入金额'), String(figure)),
    send: () => press('保存'),
    read: () => [...counter.books.moneyEntries.values()].map(({ amount }) => amount),
  }),
  'a fee': () => ({
    path: 'batchFinance/add',
    open: () => openScreen(counter, 'AddFee', { batchId: String(counter.books.batches[0].id) }),
    type: (figure) => fireEvent.changeText(screen.getByPlaceholderText('请输入金额'), String(figure)),
    send: () => press('保存'),
    read: () => [...counter.books.supplierFees.values()].map(({ amount }) => Math.abs(amount)),
  }),
  'a credit slip': () => ({
    path: 'order/bt/add',
    keepsDraft: true,
    open: async () => {
      await openScreen(counter, 'MiniChangeWhiteOrder');
      const { personId, name } = debtor;
      const data = { buyerInfo: { personId, name } };
      act(() => counter.store.dispatch({ type: MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE, data }));
    },
    type: typeInto('赊欠金额'),
    send: () => press('确定'),
    read: () => [...counter.books.slips.values()].map(({ orderSaleAmount }) => orderSaleAmount),
  }),
  'a truck': () => ({
    path: 'storage/v670/add',
    open: async () => {
      counter.store.dispatch(cleanBatchData());
      configDBHandle.updateOrSaveConfig(supplierConstant.enableFillLastProducts, '1');
      await openScreen(counter, 'SaleBatchAdd');
      const choice = { value: '李国强', id: 803, stallSaleMethod: 1 };
      await act(async () => void counter.store.dispatch(changeShipperNameWithLastProducts(choice)));
      await act(counter.settled);
    },
    type: async (figure) => {
      await press('批次说明/车牌号');
      fireEvent.changeText(screen.getByPlaceholderText('请输入批次说明/车牌号'), String(figure));
      await press('确定');
    },
    send: () => press('确定'),
    read: () => counter.books.batches.map(({ plateNumber }) => Number(plateNumber)),
  }),
  'a loss': () => ({
    path: 'stock/v782/lostStock',
    open: async () => openScreen(counter, 'EditStock', { type: 'lostStock', goods: await findOwnGoods() }),
    type: tapFigure,
    send: () => commit('确定报损'),
    read: readCounts,
  }),
  'a count': () => ({
    path: 'stock/v782/takeStock',
    open: async () => openScreen(counter, 'EditStock', { goods: await findOwnGoods() }),
    type: tapFigure,
    send: () => commit('确定盘点'),
    read: readCounts,
  }),
  'a repayment': () => ({
    path: 'repayment/add',
    keepsFirst: true,
    open: async () => {
      const { personId: buyerId, name: buyerName, creditAmount } = debtor;
      const type = CashType.repayment;
      await act(async () => {
        void counter.store.dispatch(CashAction.changeBuyer(buyerName, buyerId, type));
        counter.store.dispatch(CashAction.createCashData({ buyerId, buyerName, creditAmount }, type));
      });
      await openScreen(counter, 'Gathering', { type, callback: () => undefined });
    },
    type: tapFigure,
    send: () => commit('还款'),
    read: () =>
      [...counter.books.repayments.values()].map(({ payMethodAmountList }) => payMethodAmountList[0]?.amount),
  }),
  'a collection of baskets': () => ({
    path: 'basket/receive/add',
    keepsFirst: true,
    open: () => {
      const { personId: buyerId, name: buyerName, creditAmount } = debtor;
      const debt = { buyerCreditAmount: creditAmount, orderCreditAmount: creditAmount };
      return openScreen(counter, 'ReturnBasket', { buyerId, buyerName, ...debt });
    },
    type: tapFigure,
    send: () => commit('确定'),
    read: () =>
      [...counter.books.repayments.values()].map(({ basketVoList }) => basketVoList[0]?.basketCount),
  }),
};

const names = Object.keys(forms);

interface Unheard {
  form: number;
  sent: Set<number>;
  time: number;
  place?: number;
  isAsked?: boolean;
  /** Its draft was taken up again much later: changed, it is another thing. */
  isClosed?: boolean;
  /** It was repeated then, and may have been meant as another one. */
  isDoubtful?: boolean;
}

/** What the books must hold, by the rule alone. */
class Expected {
  readonly figures: number[] = [];
  private unheard: Unheard[] = [];

  constructor(private readonly form: TestForm) {}

  /** Gives whether the user has to be asked to look for something. */
  send(form: number, figure: number, fate: Fate): boolean {
    const isRecent = ({ time }: { time: number }) => Date.now() - time < 3 * MINUTE;
    const own = this.unheard.filter((one) => one.form === form);
    const thing = own.find(({ isClosed }) => !isClosed) ??
      own.findLast(({ sent }) => sent.has(figure)) ??
      this.unheard.findLast((one) => isRecent(one) && one.sent.has(figure)) ?? {
        form,
        sent: new Set<number>(),
        time: 0,
      };
    this.unheard = this.unheard.filter((one) => one !== thing);
    thing.isDoubtful ||= thing.isClosed;
    Object.assign(thing, { form, time: Date.now(), isAsked: false, isClosed: false });
    thing.sent.add(figure);
    if (fate !== 'never arrives') {
      if (thing.place === undefined) thing.place = this.figures.push(figure) - 1;
      else if (!this.form.keepsFirst) this.figures[thing.place] = figure;
    }
    if (fate !== 'is answered') {
      this.unheard.push(thing);
      return false;
    }
    const others = this.unheard.filter(({ isAsked }) => !isAsked);
    for (const other of others) other.isAsked = true;
    // What was corrected on a draft may have been meant as another one.
    const { keepsFirst, keepsDraft } = this.form;
    return (
      others.length > 0 ||
      ((keepsFirst || keepsDraft) === true && (thing.sent.size > 1 || thing.isDoubtful === true))
    );
  }

  takeUpDraft(form: number): void {
    for (const one of this.unheard) {
      if (one.form === form && Date.now() - one.time >= 3 * MINUTE) one.isClosed = true;
    }
  }
}

const fates = ['is answered', 'is answered', 'is heard by nobody', 'never arrives'] as const;
type Fate = (typeof fates)[number];

test.each([...Array(ROUNDS).keys()].map((round) => [names[round % names.length], round] as const))(
  '%s is booked once, in sequence %i',
  async (name, round) => {
    const roll = dice(round + 1);
    counter = await openCounter();
    [debtor] = counter.books.buyers.toSorted((a, b) => b.creditAmount - a.creditAmount);
    resetPermissionList(Object.values(CodeMappingCodePermission));
    const form = forms[name]();
    const before = form.read().length;
    const expected = new Expected(form);
    const steps: string[] = [];
    let formId = 0;
    let figure = 0;
    let hasDraft = false;
    const open = async () => {
      if (hasDraft) expected.takeUpDraft(formId);
      else formId += 1;
      await form.open();
      figure = 0;
    };
    await open();
    for (let step = 0; step < STEPS; step++) {
      if (figure === 0 || roll(3) === 0) {
        figure = 11 + roll(3);
        await form.type(figure);
      }
      const fate = fates[roll(fates.length)];
      steps.push(`form ${formId} sends ${figure}, which ${fate}`);
      if (fate === 'is heard by nobody') counter.disturb(form.path, loseAnswer);
      if (fate === 'never arrives') counter.disturb(form.path, () => Response.json({}, { status: 504 }));
      tip.mockClear();
      await form.send();
      const mustAsk = expected.send(formId, figure, fate);
      const booked = form.read().slice(before);
      expect({ steps, booked }).toEqual({ steps, booked: expected.figures });
      const isAsked = tip.mock.calls.some(([{ message }]) => String(message).includes('未收到回复'));
      expect({ steps, isAsked }).toEqual({ steps, isAsked: mustAsk });
      hasDraft = form.keepsDraft === true && fate !== 'is answered';
      if (fate !== 'is answered' && roll(2)) continue;
      const minutes = roll(3) === 0 ? 10 : 0;
      steps.push(`leaves for ${minutes} minutes`);
      screen.unmount();
      passTime(minutes * MINUTE + 2000);
      if (roll(4) === 0) {
        steps.push('opens the app again');
        await counter.restart();
        hasDraft = false;
      }
      await open();
    }
  },
);
