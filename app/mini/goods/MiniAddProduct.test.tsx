import { fireEvent, screen } from '@testing-library/react-native';
import { PACK_KIND } from '@/core/enums';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

let counter: Counter;
beforeEach(async () => {
  counter = await openCounter();
});

const press = (name: string) => pressButton(counter, name);
const saves = () => counter.requests.filter(({ path }) => /^product\/(add|update)Product/.test(path)).length;

it('never saves goods whose price it doesn’t know as goods without one', async () => {
  const product = counter.books.products.find(
    ({ isGraded, saleType, levels: [{ packKind, unitPrice }] }) =>
      !isGraded && saleType === 2 && packKind === PACK_KIND.fei_ding_zhuang && unitPrice > 0,
  );
  if (!product) throw new Error('The demo stall lacks such goods');
  const { unitPrice, numberUnit } = product.levels[0];
  const refuse = () => Response.json({ code: 500, msg: '系统繁忙' });
  counter.disturb('product/productView', refuse);
  const { id, productName } = product;
  const navigation = await openScreen(counter, 'MiniAddProduct', { product: { id, productName } });
  expect(screen.getByLabelText('销售单价').props.value).toBe('');

  fireEvent.changeText(screen.getByLabelText('货品名称'), '新名字');
  counter.disturb('product/productView', refuse);
  await press('保存');
  expect([saves(), navigation.dispatch.mock.calls.length]).toEqual([0, 0]);
  await press('保存');
  expect(counter.books.products.find((one) => one.id === id)).toMatchObject({
    productName: '新名字',
    levels: [{ unitPrice, numberUnit }],
  });
  expect([saves(), navigation.dispatch.mock.calls.length]).toEqual([1, 1]);
});

it('tells what is wrong once a save was tried, and creates goods with the first unit', async () => {
  await openScreen(counter, 'MiniAddProduct');
  expect(screen.queryByText('请输入货品名称')).toBeNull();
  await press('保存');
  screen.getByText('请输入货品名称');
  fireEvent.changeText(screen.getByLabelText('货品名称'), '长'.repeat(31));
  screen.getByText('货品名称不能超过30个字');
  fireEvent.changeText(screen.getByLabelText('销售单价'), '10000.123');
  screen.getByText('销售单价不能超过9999.99');
  await press('保存');
  expect(saves()).toBe(0);

  fireEvent.changeText(screen.getByLabelText('货品名称'), '杨桃');
  fireEvent.changeText(screen.getByLabelText('销售单价'), '');
  await press('保存');
  expect(counter.books.products[0]).toMatchObject({
    productName: '杨桃',
    levels: [{ unitPrice: 0, numberUnit: '件', packKind: PACK_KIND.fei_ding_zhuang }],
  });
});
