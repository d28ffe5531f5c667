/*
 * Checks how buyers are created, enabled, changed and imported, and who gets a new buyer
 * afterwards. Tests dispatch the actions to the store of a fresh `counter` and then compare its
 * books, the store's state and the calls that the form, the dialog and `changeBuyer` have
 * received. `form` stands for the open page: tests alter it to say who asked for a buyer and
 * whether the page has gone or is covered.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { CashType } from '@/core/CashType';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import type { BuyerPayload, SavingForm } from './addBuyerOperation';
import { BuyerAction } from './BuyerAction';
import { BuyerCategoryAction } from './BuyerCategoryAction';
import type { AskingPage } from './handOverBuyer';

let counter: Counter;
let form: SavingForm & { goBack: jest.Mock };
/**
 * The dialog is replaced and never answers by itself; `enable` presses its button. `changeBuyer`
 * is only watched and still runs.
 */
const dialog = jest.spyOn(Modal, 'showConfirmModal').mockImplementation(() => {});
const changeBuyer = jest.spyOn(CashAction, 'changeBuyer');

const payload = (name: string, phone = ''): BuyerPayload => ({
  buyerUid: '',
  buyerName: name,
  name,
  phone,
  plateNumber: '',
  shareBillPermission: false,
  creditAlarm: 0,
  creditRemindTime: 0,
});
/** Whether the backend has taken it. */
const save = async (...buyer: [BuyerPayload, isAdd: boolean]) =>
  (await counter.store.dispatch(BuyerAction.addBuyerOperation(...buyer, form))).code === 200;
const create = (name: string, phone?: string) => save(payload(name, phone), true);
const disabledBuyer = () => {
  // Looked up instead of named, with an error of its own, so that a change of the books doesn't
  // end in a puzzling failure later.
  const found = counter.books.buyers.find(({ enable }) => !enable);
  if (!found) throw new Error('No buyer is disabled');
  return found;
};
/** Presses 启用 in the dialog that is open. */
const enable = async () => {
  dialog.mock.lastCall?.[0].pressConfirm?.();
  await counter.settled();
};

beforeEach(async () => {
  counter = await openCounter();
  form = { goBack: jest.fn(), hasLeft: () => false, isOnShow: () => true };
  // Clears the recorded calls only. The dialog's replacement is set once for the whole file and
  // has to survive this.
  jest.clearAllMocks();
});

/**
 * One shared function, because the expected arguments are compared with it by identity.
 */
const onOrder = () => {};
const atPayScreen = (type: CashType): AskingPage => ({
  tag: 'Gathering',
  reCashier: true,
  callback: onOrder,
  type,
});

// The last column holds what `changeBuyer` gets after the name and the id. Only the order passes
// its callback on.
test.each<[string, AskingPage, unknown[]]>([
  ['the cart', { tag: 'CashBuyer' }, [CashType.cash, undefined]],
  ['an order', atPayScreen(CashType.cash), [CashType.changeBuyerCash, undefined, onOrder]],
  ['a memo order', atPayScreen(CashType.cashMemo), [CashType.changeBuyerMemoCash, undefined]],
])('a created buyer becomes the buyer of %s that asked for one', async (_, askingPage, kind) => {
  form.askingPage = askingPage;
  expect(await create('新来的')).toBe(true);
  const { personId } = counter.books.buyers.at(-1) ?? {};
  expect(changeBuyer.mock.calls).toEqual([['新来的', personId, ...kind]]);
  // `true` closes the picker along with the form, and this has to happen exactly once.
  expect(form.goBack.mock.calls).toEqual([[true]]);
});

test('a credit slip gets the created buyer with what he owes', async () => {
  form.askingPage = { tag: 'HistoryEnterContent', reCashier: false };
  await create('新来的');
  // Saving returns without waiting for the handover, so the slip may be filled only after `create`
  // is done.
  await counter.settled();
  expect(counter.store.getState().creditBuyer).toMatchObject({ buyerName: '新来的', creditAmount: 0 });
});

test('a refused buyer keeps the form open; one who was created after it has gone is handed to nobody', async () => {
  form.askingPage = { tag: 'CashBuyer' };
  // The name is already in the books, so the backend refuses it.
  expect(await create(counter.books.buyers[0].name)).toBe(false);
  // From here on the buyer is still created and counts as saved, but `handBack` stops at once.
  form.hasLeft = () => true;
  expect(await create('新来的')).toBe(true);
  expect(form.goBack).not.toHaveBeenCalled();
  expect(changeBuyer).not.toHaveBeenCalled();
});

test('a disabled buyer is enabled first, and not chosen while another cart holds him', async () => {
  const { name, personId } = disabledBuyer();
  form.askingPage = { tag: 'CashBuyer' };
  await create(name);
  expect(dialog.mock.lastCall?.[0].message).toBe(`买家【${name}】已停用，是否启用并选择此买家？`);
  expect(form.goBack).not.toHaveBeenCalled();
  const { cash } = counter.store.getState();
  // The second cart with this buyer appears only after the dialog has opened, so the carts have to
  // be checked when the button is pressed, not when the question is asked.
  counter.store.dispatch({
    type: 'CASH_UPDATE_BUYER_LIST',
    data: [cash.buyer, { ...cash.buyer, timestamp: 7, buyerId: personId }],
  });
  await enable();
  // Enabling isn't undone by the refusal that follows: the buyer stays enabled and just isn't
  // chosen.
  expect(disabledBuyerIds()).not.toContain(personId);
  expect(dialog.mock.lastCall?.[0].message).toBe('请先处理购物车内相同买家订单');
  expect(changeBuyer).not.toHaveBeenCalled();
});

test('nobody is asked over another page whether a buyer is enabled', async () => {
  form.isOnShow = () => false;
  await create(disabledBuyer().name);
  expect(dialog).not.toHaveBeenCalled();
  expect(form.goBack).not.toHaveBeenCalled();
});

/**
 * Reads the books anew at each call, so it can be used after they have changed.
 */
const disabledBuyerIds = () =>
  counter.books.buyers.filter((buyer) => !buyer.enable).map(({ personId }) => personId);

test('a contact whose buyer is disabled counts as imported once he is enabled', async () => {
  const { name, phone } = disabledBuyer();
  await counter.store.dispatch(BuyerCategoryAction.importCreateBuyer(name, phone, [], () => true));
  expect(dialog.mock.lastCall?.[0].message).toBe(`买家【${name}】已停用，是否启用此买家？`);
  // Until he is enabled the contact must not look imported, although the backend has already
  // answered with a buyer.
  expect(counter.store.getState().buyerList.buyerNameList).not.toContain(name);
  await enable();
  expect(counter.store.getState().buyerList.buyerNameList).toContain(name);
});

test('a contact whose import got no answer shows as the buyer that he may be', async () => {
  // Without an answer nobody knows whether the buyer was created. The name is expected in the list
  // all the same.
  counter.disturb('customer/add', loseAnswer);
  await counter.store.dispatch(
    BuyerCategoryAction.importCreateBuyer('新来的', '13812345678', [], () => true),
  );
  await counter.settled();
  expect(counter.store.getState().buyerList.buyerNameList).toContain('新来的');
});

test('a change leaves the name out unless it may be changed', async () => {
  const buyer = counter.books.buyers[2];
  // `name` goes out with both changes. Only `buyerName` is held back without `keepName`, and that
  // is the one that the backend reads for a change.
  const change = { ...payload('别的名字', buyer.phone), buyerUid: buyer.personId, categoryId: 2 };
  await counter.store.dispatch(BuyerAction.addBuyerOperation(change, false, form));
  // The new category shows that the change itself has arrived, so the old name isn't just the sign
  // of a failed request.
  expect([buyer.name, buyer.categoryId]).toEqual(['彭志勇', 2]);
  await counter.store.dispatch(BuyerAction.addBuyerOperation(change, false, { ...form, keepName: true }));
  expect(buyer.name).toBe('别的名字');
});

test('a change that a gateway has given up on isn’t taken for saved', async () => {
  const [buyer] = counter.books.buyers;
  counter.disturb('customer/update', async (answer) => {
    // The usual answer is awaited first and then replaced by an empty one with status 504, as if
    // the gateway had lost patience while the backend was working.
    await answer();
    return new Response('', { status: 504 });
  });
  const change = { ...payload(buyer.name, '13812345678'), buyerUid: buyer.personId };
  expect(await save(change, false)).toBe(false);
});
