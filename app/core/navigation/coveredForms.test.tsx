import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { deviceEvents } from '@/platform/deviceEvents';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { settleForm } from '@/testing/settleForm';
import { pageStack } from './pageEntries';
import type { RouteName } from './routes';

interface TestForm {
  route: RouteName;
  paramsIn: (counter: Counter) => object;
  fill: () => void;
  button: string;
  request: string;
}

const typeAmount = () => fireEvent.changeText(screen.getByPlaceholderText('请输入金额'), '30');
const type = (field: string, text: string) => () => fireEvent.changeText(screen.getByLabelText(field), text);

const forms: TestForm[] = [
  { route: 'InputSpend', paramsIn: () => ({}), fill: typeAmount, button: '保存', request: 'agentPay/add' },
  {
    route: 'AddFee',
    paramsIn: ({ books }) => ({ batchId: String(books.batches[0].id), path: 'a', routeName: 'SaleCountWeb' }),
    fill: typeAmount,
    button: '保存',
    request: 'batchFinance/add',
  },
  {
    route: 'GoodsAdd',
    paramsIn: () => ({ addName: '莲雾' }),
    fill: type('货品规格', '20'),
    button: '保存',
    request: 'product/addProduct',
  },
  {
    route: 'SaleBatchAdd',
    paramsIn: ({ books }) => ({ tag: 'edit', uuid: books.batches[0].uuid }),
    fill: type('批次号', '77'),
    button: '确定',
    request: 'storage/v622/update',
  },
];
const newBuyer: TestForm = {
  route: 'AddBuyerFormPage',
  paramsIn: () => ({ tag: 'CashBuyer' }),
  fill: type('买家姓名', '新来的'),
  button: '保存',
  request: 'customer/add',
};

afterEach(Modal.hidden);

const openPages = () => pageStack().map(({ routeName }) => routeName);

async function openForm({ route, paramsIn, fill, request }: TestForm, ...below: RouteName[]) {
  const counter = await openCounter();
  const { cover } = await openScreen({ ...counter, below }, route, paramsIn(counter) as never);
  await settleForm(counter);
  fill();
  const sent = () => counter.requests.filter(({ path }) => path === request).length;
  return { counter, cover, sent };
}

it.each([...forms.map((form) => ({ ...form, picker: [] })), { ...newBuyer, picker: ['AddBuyer'] as const }])(
  '$route goes when its answer comes below a notification, after a double tap',
  async (form) => {
    const { counter, cover, sent } = await openForm(form, 'CashHome', ...form.picker);
    let answer = () => {};
    counter.disturb(form.request, async (reply) => {
      await new Promise<void>((resolve) => {
        answer = resolve;
      });
      return reply();
    });
    for (const _tap of [1, 2]) fireEvent.press(screen.getAllByText(form.button).slice(-1)[0]);
    await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
    cover('Message');
    answer();
    await act(counter.settled);
    expect([openPages(), sent()]).toEqual([['CashHome', 'Message'], 1]);
  },
);

it.each(forms)('$route stays when its answer is lost there, and goes with the next try', async (form) => {
  const { counter, cover, sent } = await openForm(form, 'CashHome');
  counter.disturb(form.request, loseAnswer);
  const press = () => pressText(counter, form.button);
  const pressed = press();
  const uncover = cover('Message');
  await pressed;
  expect([openPages(), sent()]).toEqual([['CashHome', form.route, 'Message'], 1]);
  uncover();
  // The header takes a second press for a slip at first.
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  await press();
  expect([openPages(), sent()]).toEqual([['CashHome'], 2]);
});

it.each([...forms, newBuyer])('$route takes no press while it slides out', async (form) => {
  const { counter, sent } = await openForm(form, 'CashHome');
  await pressText(counter, form.button);
  expect([openPages(), sent()]).toEqual([['CashHome'], 1]);
  const wayBack = screen.getAllByRole('button', { name: '返回' })[0];
  for (const button of [screen.getAllByText(form.button)[0], wayBack]) {
    // No second tap any more, but the press of somebody who waits.
    fireEvent.press(button, { nativeEvent: { timeStamp: performance.now() + 5000 } });
    await act(counter.settled);
    expect([openPages(), sent(), Modal.isHidden()]).toEqual([['CashHome'], 1, true]);
  }
  act(() => deviceEvents.emit('hardwareBackPress'));
  expect([openPages(), Modal.isHidden()]).toEqual([['CashHome'], true]);
});
