import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { FormManager } from '@/core/form/FormManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { settleForm } from '@/testing/settleForm';
import { BUYER_CATE_ADD, BUYER_CATE_DELETE, BUYER_CATE_EDIT } from '../categoryEvents';
import { AddBuyerFormPage } from './AddBuyerFormPage';

let counter: Counter;
const dispatch = jest.fn();
const navigation = { dispatch, isFocused: () => true, addListener: () => () => {} } as never;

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

const buyerAt = (index: number) => counter.books.buyers[index];
const change = (index: number, canEditBuyer = true) =>
  open({ tag: 'modifyBuyer', canEditBuyer, buyerId: buyerAt(index).personId });

const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const press = async (title: string) => {
  const buttons = screen.getAllByRole('button', { name: title });
  fireEvent.press(buttons[buttons.length - 1]);
  await settle();
};
const category = () => screen.getByLabelText(/^分类：/).props.accessibilityLabel;

beforeEach(async () => {
  dispatch.mockClear();
  FormManager.reset('AddBuyer');
  counter = await openCounter();
});

it('warns before a bound buyer gets another phone, and keeps whatever was not changed', async () => {
  const bound = buyerAt(2);
  Object.assign(bound, { enable: false, creditAlarm: 500, plateNumberList: ['鲁A1', '鲁B2'], categoryId: 2 });
  const before = structuredClone(bound);
  await change(2);
  type('电话', '13812345678');
  await press('保存');
  expect(bound.phone).toBe(before.phone);
  screen.getByText(/修改手机号会影响买家/);
  await press('修改');
  expect(bound).toEqual({ ...before, phone: '13812345678' });
  expect(dispatch).toHaveBeenCalledTimes(1);
});

it.each([false, true])(
  'saves a buyer whose name could not be typed today (though it can be changed: %s)',
  async (canEdit) => {
    const contact = buyerAt(1);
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
  type('买家姓名', other.name.slice(0, 2));
  await press('保存');
  screen.getByText(other.name);
  expect(screen.queryByText(own.name)).toBeNull();
  await press('取消');
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(own.name).not.toBe(other.name.slice(0, 2));
});

it('saves a new buyer though another one has no name', async () => {
  counter.disturb('customer/getAllCustomerName', () => Response.json({ code: 200, data: ['王建军', null] }));
  await open({ tag: 'addBuyer' });
  type('买家姓名', 'Newcomer');
  await press('保存');
  expect(counter.books.buyers.at(-1)?.name).toBe('Newcomer');
});

it('finds the buyer whose creation got no answer', async () => {
  await open({ tag: 'addBuyer' });
  type('买家姓名', 'Newcomer');
  counter.disturb('customer/add', loseAnswer);
  await press('保存');
  expect(dispatch).not.toHaveBeenCalled();
  expect(counter.books.buyers.at(-1)?.name).toBe('Newcomer');
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 5000);
  await press('保存');
  screen.getByText('系统存在相似买家，请注意是否重复');
});

it('follows only the category that it has chosen', async () => {
  const tell = (...event: Parameters<typeof deviceEvents.emit>) => act(() => deviceEvents.emit(...event));
  buyerAt(1).categoryId = 1;
  await change(1);
  tell(BUYER_CATE_ADD, { id: 9, categoryName: '学校' });
  tell(BUYER_CATE_EDIT, { id: 2, categoryName: '大超市' });
  expect(category()).toBe('分类：饭店食堂');
  tell(BUYER_CATE_EDIT, { id: 1, categoryName: '饭店' });
  expect(category()).toBe('分类：饭店');
  tell(BUYER_CATE_DELETE, { id: 1 });
  expect(category()).toBe('分类：请选择买家分类');
  tell(BUYER_CATE_ADD, { id: 9, categoryName: '学校' });
  tell(BUYER_CATE_DELETE, { id: 1 });
  expect(category()).toBe('分类：学校');
});

it('asks before it drops a category that was chosen', async () => {
  await change(1);
  act(() => deviceEvents.emit(BUYER_CATE_ADD, { id: 9, categoryName: '学校' }));
  await press('返回');
  expect(dispatch).not.toHaveBeenCalled();
  await press('不保存');
  expect(dispatch).toHaveBeenCalledTimes(1);
});
