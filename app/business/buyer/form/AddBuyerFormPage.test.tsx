/*
 * Tests the buyer form as the user meets it: the page is rendered with its dialogs, fields and
 * buttons are found by their labels, and the result is read from the buyers in `counter.books`.
 * The navigation is a mock, where a call of `dispatch` shows that the page has closed and
 * `isFocused` tells whether it is still in front. `counter.disturb` spoils or changes one answer
 * of a path, so it has to be set up before the request that it is meant for, and once for each
 * such request. Every step waits for the form to settle before anything is checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { FormManager } from '@/core/form/FormManager';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { deviceEvents } from '@/platform/deviceEvents';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, loseAnswer, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { settleForm } from '@/testing/settleForm';
import { BUYER_CATE_DELETE, BUYER_CATE_EDIT } from '../categoryEvents';
import { AddBuyerFormPage } from './AddBuyerFormPage';

let counter: Counter;
const dispatch = jest.fn();
const isFocused = jest.fn(() => true);
const navigation = { dispatch, isFocused, addListener: () => () => {} } as never;

const settle = () => settleForm(counter);

type Params = Parameters<typeof AddBuyerFormPage>[0]['route']['params'];

async function open(params: Params) {
  render(
    <Provider store={counter.store}>
      <AddBuyerFormPage navigation={navigation} route={{ key: 'a', name: 'AddBuyerFormPage', params }} />
      <LayerHost />
    </Provider>,
  );
  await settle();
}

/**
 * Gives the record itself and not a copy. Assigning to it changes what the backend will answer,
 * and after a save it shows what has been written.
 */
const buyerAt = (index: number) => counter.books.buyers[index];
const change = (index: number, canEditBuyer = true) =>
  open({ tag: 'modifyBuyer', canEditBuyer, buyerId: buyerAt(index).personId });

const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const press = async (title: string) => {
  // A dialog may have a button with the same title as one on the page. The dialogs are rendered
  // after the page, so the last match is the one on top.
  const buttons = screen.getAllByRole('button', { name: title });
  fireEvent.press(buttons[buttons.length - 1]);
  await settle();
};
const category = () => screen.getByLabelText(/^分类：/).props.accessibilityLabel;

// `dispatch` is shared by all tests and its calls are counted, so it starts from zero each time.
// `isFocused` is not restored here: a test that makes it false has to turn it back.
beforeEach(async () => {
  dispatch.mockClear();
  // The values of a form are kept outside the component. Without this, a new buyer would start
  // with what the previous test has typed.
  FormManager.reset('AddBuyer');
  counter = await openCounter();
});

it('warns before a bound buyer gets another phone, and keeps whatever was not changed', async () => {
  const bound = buyerAt(2);
  Object.assign(bound, { enable: false, creditAlarm: 500, plateNumberList: ['鲁A1', '鲁B2'], categoryId: 2 });
  // A deep copy, since the save changes `bound` itself and its list of plates.
  const before = structuredClone(bound);
  await change(2);
  type('电话', '13812345678');
  await press('保存');
  // So far only the question has appeared; nothing may be written before it is confirmed.
  expect(bound.phone).toBe(before.phone);
  screen.getByText(/修改手机号会影响买家/);
  await press('修改');
  // Everything but the phone has to survive, even the disabled state and the second plate number.
  expect(bound).toEqual({ ...before, phone: '13812345678' });
  expect(dispatch).toHaveBeenCalledTimes(1);
});

describe('while a colleague changes the same buyer', () => {
  const openAndChange = async (byColleague: object) => {
    const buyer = buyerAt(1);
    Object.assign(buyer, { creditAlarm: 10000, plateNumberList: ['鲁A1'], categoryId: 1 });
    await change(1);
    // This happens after the form has loaded. The form still knows the limit 10000, the remark 鲁A1
    // and category 1, while the backend is already ahead of it.
    Object.assign(buyer, byColleague);
    return buyer;
  };

  // Each row gives the colleague's change, the field with the text typed into it, and the record
  // expected at the end. In the second row the period 7 is the user's, while the category, phone
  // and both switches are the colleague's. In the third both have set 300, so there is nothing to
  // ask.
  it.each<[string, byColleague: object, typed: [string, string], expected: object]>([
    [
      'a lower limit stays when only a remark is typed',
      { creditAlarm: 500 },
      ['备注', '鲁B2'],
      { creditAlarm: 500, plateNumberList: ['鲁B2'] },
    ],
    [
      'another category, phone and switch stay',
      { categoryId: 2, phone: '13900009999', shareBillPermission: true, enable: false },
      ['赊欠账期', '7'],
      {
        categoryId: 2,
        phone: '13900009999',
        shareBillPermission: true,
        enable: false,
        creditRemindTime: 7,
        creditAlarm: 10000,
      },
    ],
    ['the same limit needs no question', { creditAlarm: 300 }, ['赊欠限额', '300'], { creditAlarm: 300 }],
  ])('%s', async (_what, byColleague, [field, text], expected) => {
    const buyer = await openAndChange(byColleague);
    type(field, text);
    await press('保存');
    expect(buyer).toMatchObject(expected);
    expect(dispatch).toHaveBeenCalledTimes(1);
  });

  it('the user is asked about what both have changed', async () => {
    const buyer = await openAndChange({ creditAlarm: 500, creditRemindTime: 30 });
    type('赊欠限额', '800');
    await press('保存');
    screen.getByText(/有人已改为： 赊欠限额：500元 仍按/);
    await press('取消');
    // Cancelling keeps the colleague's 500 and leaves the page open, so the user can still try
    // again.
    expect([buyer.creditAlarm, dispatch.mock.calls.length]).toEqual([500, 0]);
    letTimePass();
    await press('保存');
    // The first press brings the question back; this one confirms it, as the dialog's button has
    // the same title and is the last match.
    await press('保存');
    expect(buyer).toMatchObject({ creditAlarm: 800, creditRemindTime: 30 });
    expect(dispatch).toHaveBeenCalledTimes(1);
  });

  // The form was loaded with 10000, and the 800 was refused. Typing 10000 again means that the
  // user has changed nothing, so the 500 set by the colleague in between stays without a question.
  it('a limit that was refused and put back isn’t his change any more', async () => {
    const buyer = await openAndChange({});
    type('赊欠限额', '800');
    counter.disturb('customer/update', () => Response.json({ code: 4001, msg: '限额过高' }));
    await press('保存');
    buyer.creditAlarm = 500;
    type('赊欠限额', '10000');
    letTimePass();
    await press('保存');
    expect(screen.queryByText(/有人已改为/)).toBeNull();
    expect(buyer.creditAlarm).toBe(500);
  });

  // Here the 800 did reach the books and only the answer was lost. Going back to 10000 is
  // therefore a real change, although it equals the value first loaded, and the 800 must not be
  // reported as somebody else's.
  it('his own try whose answer was lost is nobody else’s change', async () => {
    const buyer = await openAndChange({ creditRemindTime: 30 });
    type('赊欠限额', '800');
    counter.disturb('customer/update', loseAnswer);
    await press('保存');
    expect([buyer.creditAlarm, dispatch.mock.calls.length]).toEqual([800, 0]);
    type('赊欠限额', '10000');
    letTimePass();
    await press('保存');
    expect(buyer).toMatchObject({ creditAlarm: 10000, creditRemindTime: 30 });
    expect(dispatch).toHaveBeenCalledTimes(1);
  });
});

it('leaves alone what the backend hasn’t told of a buyer', async () => {
  const buyer = buyerAt(1);
  Object.assign(buyer, { creditAlarm: 500, shareBillPermission: true, categoryId: 2, enable: false });
  const before = structuredClone(buyer);
  // Cuts the answer down to id, name and phone. What is missing must not be sent back as empty or
  // zero.
  const withoutDetails = async (answer: () => Response | Promise<Response>) => {
    const { data, ...reply } = await (await answer()).json();
    const { buyerId, buyerName, phone } = data;
    return Response.json({ ...reply, data: { buyerId, buyerName, phone } });
  };
  const path = 'customer/view';
  counter.disturb(path, withoutDetails);
  await change(1);
  // Set up a second time because the buyer is read again when the change is saved.
  counter.disturb(path, withoutDetails);
  type('赊欠账期', '7');
  await press('保存');
  expect(buyer).toEqual({ ...before, creditRemindTime: 7 });
});

it.each([false, true])(
  'saves a buyer whose name could not be typed today (though it can be changed: %s)',
  async (canEdit) => {
    const contact = buyerAt(1);
    // This name contains characters that the name field would refuse. As long as it isn't changed,
    // it must not stand in the way of a new limit, whether the name is an input or only a label.
    contact.name = 'Li.Wei/2';
    await change(1, canEdit);
    type('赊欠限额', '300');
    await press('保存');
    expect(contact).toMatchObject({ name: 'Li.Wei/2', creditAlarm: 300 });
  },
);

it('asks about names that resemble a new one, but not about his own', async () => {
  const [own, other] = [buyerAt(1), buyerAt(3)];
  await change(1);
  // The first two characters of another buyer's name are enough to count as resembling it.
  type('买家姓名', other.name.slice(0, 2));
  await press('保存');
  screen.getByText(other.name);
  expect(screen.queryByText(own.name)).toBeNull();
  // Cancelling this question closes the page without saving, so the name in the books is still the
  // old one.
  await press('取消');
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(own.name).not.toBe(other.name.slice(0, 2));
});

it.each<[string, refusals: number]>([
  ['came late', 1],
  ['don’t come', 2],
])('names that %s are asked for once more before a buyer is created', async (_what, refusals) => {
  const { name } = buyerAt(3);
  const sounding = name.slice(0, 2);
  // The names are requested once when the page opens and again on saving if that failed. One
  // refusal spoils only the first request, so the similar name is found; two spoil both, and the
  // user decides without the check.
  for (let count = 0; count < refusals; count++) counter.disturb('customer/getAllCustomerName', refuse);
  await open({ tag: 'addBuyer' });
  type('买家姓名', sounding);
  await press('保存');
  const isCreated = () => counter.books.buyers.some((buyer) => buyer.name === sounding);
  expect(isCreated()).toBe(false);
  if (refusals === 1) {
    screen.getByText(name);
    return;
  }
  screen.getByText(/未能核对是否已有相似买家/);
  await press('新增');
  expect(isCreated()).toBe(true);
});

it('names that come late ask nobody over a page that has been opened meanwhile', async () => {
  const { name } = buyerAt(3);
  counter.disturb('customer/getAllCustomerName', refuse);
  await open({ tag: 'addBuyer' });
  type('买家姓名', name.slice(0, 2));
  // The answer itself is left intact; only the focus is lost while it is on its way, as if another
  // page had been opened.
  counter.disturb('customer/getAllCustomerName', (answer) => {
    isFocused.mockReturnValue(false);
    return answer();
  });
  await press('保存');
  expect(screen.queryByText(name)).toBeNull();
  isFocused.mockReturnValue(true);
  letTimePass();
  // The page is in front again, so the same entry now brings up the question that was held back.
  await press('保存');
  screen.getByText(name);
});

it('a buyer like no other is saved, also when another page has been opened before the names came', async () => {
  counter.disturb('customer/getAllCustomerName', refuse);
  await open({ tag: 'addBuyer' });
  type('买家姓名', '独一无二');
  counter.disturb('customer/getAllCustomerName', (answer) => {
    isFocused.mockReturnValue(false);
    return answer();
  });
  await press('保存');
  isFocused.mockReturnValue(true);
  // With no similar name there is nothing to ask, so the save goes on although the page isn't in
  // front.
  expect(counter.books.buyers.map(({ name }) => name)).toContain('独一无二');
});

it('what a colleague has changed asks nobody over a page that was opened before the names came', async () => {
  const buyer = buyerAt(1);
  counter.disturb('customer/getAllCustomerName', refuse);
  await change(1);
  type('买家姓名', '独一无二');
  type('赊欠限额', '800');
  buyer.creditAlarm = 500;
  counter.disturb('customer/getAllCustomerName', (answer) => {
    isFocused.mockReturnValue(false);
    return answer();
  });
  await press('保存');
  // The conflict can't be asked about over another page, so nothing is saved and a message says
  // so. Once the page is in front again, the next try asks.
  expect(screen.queryByText(/仍按您填写的保存吗/)).toBeNull();
  screen.getByText(/您的修改还没有保存/);
  isFocused.mockReturnValue(true);
  letTimePass();
  await press('保存');
  screen.getByText(/仍按您填写的保存吗/);
  await press('取消');
  expect(buyer.creditAlarm).toBe(500);
});

it('says nothing of sub-buyers until they are known', async () => {
  // Only a buyer who has sub-buyers can show that the row names them after the retry.
  const main = counter.books.buyers.findIndex(({ alias }) => alias.length > 0);
  const row = () => screen.getByLabelText(/^子买家：/);
  counter.disturb('customer/merger/list', refuse);
  await change(main);
  expect(row().props.accessibilityLabel).toBe('子买家：未加载，点击重试');
  fireEvent.press(row());
  await settle();
  expect(row().props.accessibilityLabel).toContain(buyerAt(main).alias[0].name);
});

it('saves a new buyer though another one has no name', async () => {
  // The `null` stands for a buyer without a name; comparing the names must get past it.
  counter.disturb('customer/getAllCustomerName', () => Response.json({ code: 200, data: ['王建军', null] }));
  await open({ tag: 'addBuyer' });
  type('买家姓名', 'Newcomer');
  await press('保存');
  expect(counter.books.buyers.at(-1)?.name).toBe('Newcomer');
});

// The buyer is created, but the answer is lost, and the app then looks for him in the list. If
// that answer is lost too, the page stays open. The next save finds the name taken by the user's
// own first try and asks; confirming it must close the page without creating a second Newcomer.
it.each([
  ['at once', 0],
  ['with the next try', 1],
])('finds the buyer whose creation got no answer %s', async (_when, unheard) => {
  await open({ tag: 'addBuyer' });
  type('买家姓名', 'Newcomer');
  counter.disturb('customer/add', loseAnswer);
  for (let tries = 0; tries < unheard; tries++) counter.disturb('customer/list', loseAnswer);
  await press('保存');
  expect(counter.books.buyers.at(-1)?.name).toBe('Newcomer');
  if (unheard > 0) {
    expect(dispatch).not.toHaveBeenCalled();
    letTimePass();
    await press('保存');
    letTimePass();
    await press('新增');
  }
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(counter.books.buyers.filter(({ name }) => name === 'Newcomer').length).toBe(1);
});

/** Gives what the page of categories is opened with. */
const pressCategory = async () => {
  // Keeps the category page from opening and catches the parameters that it would have got.
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  await press(category());
  const [, params] = push.mock.lastCall ?? [];
  // Restoring also clears the recorded calls, so the parameters are read before it.
  push.mockRestore();
  return params as RouteParams['BuyerClass'];
};
const addCategory = async (name: string) => {
  // `adopt` is given only while no category is chosen. With one chosen, this adds nothing.
  const { adopt } = await pressCategory();
  act(() => adopt?.({ id: 9, categoryName: name }));
};

it('follows only the category that it has chosen', async () => {
  const tell = (...event: Parameters<typeof deviceEvents.emit>) => act(() => deviceEvents.emit(...event));
  buyerAt(1).categoryId = 1;
  await change(1);
  // Category 1 is already chosen, so the new one isn't taken. After the deletion of category 1
  // below, the same step does take it, with id 9, and another deletion of category 1 no longer
  // matters.
  await addCategory('学校');
  tell(BUYER_CATE_EDIT, { id: 2, categoryName: '大超市' });
  expect(category()).toBe('分类：饭店食堂');
  tell(BUYER_CATE_EDIT, { id: 1, categoryName: '饭店' });
  expect(category()).toBe('分类：饭店');
  tell(BUYER_CATE_DELETE, { id: 1 });
  expect(category()).toBe('分类：请选择买家分类');
  await addCategory('学校');
  tell(BUYER_CATE_DELETE, { id: 1 });
  expect(category()).toBe('分类：学校');
});

it('takes no category that is created for another buyer on a page above', async () => {
  await change(1);
  // `screen` follows the latest render, so the lower page's row has to be found before the second
  // page is rendered.
  const below = screen.getByLabelText(/^分类：/);
  await change(2);
  const above = screen.getByLabelText(/^分类：/);
  // The category page gets the parameters of the upper form alone, so only that form may take the
  // new category.
  await openScreen(counter, 'BuyerClass', await pressCategory());
  await press('新增分类');
  fireEvent.changeText(screen.getByPlaceholderText(/分类/), '学校');
  await press('确定');
  const shown = [below, above].map(({ props }) => props.accessibilityLabel);
  expect(shown).toEqual(['分类：请选择买家分类', '分类：学校']);
});

// The category isn't among the form's own values, yet choosing one has to count as an unsaved
// change.
it('asks before it drops a category that was chosen', async () => {
  await change(1);
  await addCategory('学校');
  await press('返回');
  expect(dispatch).not.toHaveBeenCalled();
  await press('不保存');
  expect(dispatch).toHaveBeenCalledTimes(1);
});
