/*
 * Drives the supplier form on top of two other pages, against a test backend whose books hold the
 * suppliers. The tests fill in fields by their labels, save, let the form settle, and then compare
 * the books, the requests sent or the number of closed pages. Lost answers, unusual replies and a
 * colleague's edits are made by disturbing a request or by changing the books directly. Each test
 * starts with a new counter and in a mixed stall.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { settleForm } from '@/testing/settleForm';
import type { SupplierFormParams } from './SupplierFormParams';

const MIXED_STALL = 3;
const OWN = 2;

let counter: Counter;

/**
 * With these two below the form three pages are open, so closed() is 3 minus those that are left:
 * 0 while the form stays, 1 once it alone has gone.
 */
const below = ['SaleBatchAdd', 'addBatchShipper'] as const;
/** How many pages have closed. */
const closed = () => below.length + 1 - navigatorTool.currentNavPageCount();

const settle = () => settleForm(counter);

const open = async (params: SupplierFormParams) => {
  await openScreen({ ...counter, below }, 'ModifySupplierFormPage', params);
  await settle();
};
const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const save = async () => {
  fireEvent.press(screen.getByRole('button', { name: '保存' }));
  await settle();
};
/**
 * Moves both clocks three seconds on, for code that ignores a tap soon after the last one. The
 * mocked clocks stand still there until afterEach restores them.
 */
const waitForNextTap = () => {
  for (const clock of [performance, Date]) {
    const later = clock.now() + 3000;
    jest.spyOn(clock, 'now').mockReturnValue(later);
  }
};
/**
 * Gives a list, so that a test can see that nobody was added as well as who was.
 */
const findNamed = (name: string) => [...counter.books.suppliers.values()].filter((one) => one.name === name);

afterEach(() => {
  // Spying on a method that is mocked already returns the existing mock, so this restores the real
  // clock.
  for (const clock of [performance, Date]) jest.spyOn(clock, 'now').mockRestore();
});

beforeEach(async () => {
  Modal.hidden();
  counter = await openCounter();
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(MIXED_STALL);
});

it('asks for the phone that the mini program needs, and adds whoever the stall buys from', async () => {
  await open({ tag: 'AddSupplier', selectedSaleType: OWN });
  type('姓名', '老秦');
  // The switches come in the order of the form. The second exists only because the supplier isn't
  // a consignment one.
  const [miniProgram, transfer] = screen.getAllByRole('switch');
  fireEvent.press(transfer);
  fireEvent.press(miniProgram);
  // This save must stop at the missing phone and leave the books untouched.
  await save();
  screen.getByText('请先填写货主登录手机号');
  expect(findNamed('老秦')).toEqual([]);
  type('电话', '13900001111');
  waitForNextTap();
  await save();
  expect(findNamed('老秦')).toMatchObject([{ saleType: OWN, transferGoods: true, showSupplier: true }]);
  expect(closed()).toBe(1);
});

it('hands a new supplier to the picker', async () => {
  const onAdded = jest.fn();
  await open({ tag: 'NewBatchAddSupplier', routeSaleType: OWN, onAdded });
  type('姓名', '老秦');
  await save();
  const [{ personId }] = findNamed('老秦');
  expect(onAdded.mock.calls).toEqual([[{ name: '老秦', personId }]]);
  expect(closed()).toBe(1);
});

it('goes on with a new supplier whose answer was lost', async () => {
  const onAdded = jest.fn();
  // The supplier gets into the books but the answer doesn't arrive; the form must still find his
  // id and hand it over once.
  counter.disturb('supplier/add', loseAnswer);
  await open({ tag: 'NewBatchAddSupplier', routeSaleType: OWN, onAdded });
  type('姓名', '老秦');
  await save();
  const [{ personId }] = findNamed('老秦');
  expect(onAdded.mock.calls).toEqual([[{ name: '老秦', personId }]]);
  expect(closed()).toBe(1);
});

it('changes a supplier, and leaves only once it is known that it has', async () => {
  const [supplier] = findNamed('王建军');
  const { personId, phone } = supplier;
  await open({ tag: 'EditSupplier', routeSaleType: 1, personId });
  // The title names the kind because the stall is mixed.
  screen.getByText('修改代卖货主');
  type('姓名', '王建国');
  counter.disturb('supplier/update', loseAnswer);
  await save();
  // The change has reached the books, but without an answer the form can't know that and stays
  // open. The second save closes it.
  expect([supplier.name, closed()]).toEqual(['王建国', 0]);
  waitForNextTap();
  await save();
  expect(supplier).toMatchObject({ name: '王建国', phone });
  expect(closed()).toBe(1);
});

// The last column is the question that the user must see. Empty means that the two changes touch
// different fields and are merged without asking.
it.each<[string, byColleague: object, expected: object, asked: string]>([
  [
    'another phone and address',
    { phone: '13900002222', address: '寿光' },
    { name: '王建国', phone: '13900002222', address: '寿光' },
    '',
  ],
  ['the name', { name: '老王', remark: '急' }, { name: '老王' }, '姓名：老王'],
])('a colleague changes %s of the same supplier meanwhile', async (_what, byColleague, expected, asked) => {
  const [supplier] = findNamed('王建军');
  await open({ tag: 'EditSupplier', routeSaleType: 1, personId: supplier.personId });
  // The change falls between the loading of the form and its saving, so the form still holds the
  // old record.
  Object.assign(supplier, byColleague);
  type('姓名', '王建国');
  await save();
  expect(supplier).toMatchObject(expected);
  expect(closed()).toBe(asked ? 0 : 1);
  if (asked) screen.getByText(new RegExp(asked));
});

it('keeps what it doesn’t know of a supplier', async () => {
  const [{ personId }] = findNamed('王建军');
  // When the form opens, and when it saves.
  for (const bankCard of ['6111', '6222']) {
    counter.disturb('supplier/account/view', async (answer) => {
      const reply = await (await answer()).json();
      return Response.json({ ...reply, data: { ...reply.data, bankCard } });
    });
  }
  await open({ tag: 'EditSupplier', routeSaleType: 1, personId });
  type('备注', '周三到');
  await save();
  // The last PUT carries the change. It must hold 6222 from the read at saving, not 6111 from the
  // time when the form opened.
  const [, change] = jest.mocked(fetch).mock.calls.findLast(([, init]) => init?.method === 'PUT') ?? [];
  expect(JSON.parse(String(change?.body))).toMatchObject({ remark: '周三到', bankCard: '6222' });
});

it('saves a supplier of whom the backend has only the name', async () => {
  const [supplier] = findNamed('王建军');
  // Both reads, at opening and at saving, bring null for the fields that are empty.
  for (const _moment of ['opened', 'saved']) {
    counter.disturb('supplier/account/view', async (answer) => {
      const reply = await (await answer()).json();
      return Response.json({
        ...reply,
        data: { ...reply.data, phone: null, address: null, remark: null, showSupplier: null },
      });
    });
  }
  await open({ tag: 'EditSupplier', routeSaleType: 1, personId: supplier.personId });
  type('姓名', '王建国');
  await save();
  expect([supplier.name, closed()]).toEqual(['王建国', 1]);
  const [, change] = jest.mocked(fetch).mock.calls.findLast(([, init]) => init?.method === 'PUT') ?? [];
  // The nulls must go back as an empty text and as false.
  expect(JSON.parse(String(change?.body))).toMatchObject({ phone: '', showSupplier: false });
});
