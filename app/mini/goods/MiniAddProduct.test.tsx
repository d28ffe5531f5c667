/*
 * Drives the goods form against a counter whose books the tests read and change directly. Most
 * checks compare these books after a save, not just the texts on the page, so they cover the way
 * from an input to the stored goods. `disturb` is set before the request that it is meant to
 * spoil. Where a test plays a colleague, it alters the books after the form has opened and before
 * it is saved.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { PACK_KIND } from '@/core/enums';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton, pressText } from '@/testing/press';

let counter: Counter;
beforeEach(async () => {
  counter = await openCounter();
});

const press = (name: string) => pressButton(counter, name);
/**
 * Counts the requests that add or update goods, so a test can prove that a faulty form sent
 * nothing at all.
 */
const saves = () => counter.requests.filter(({ path }) => /^product\/(add|update)Product/.test(path)).length;

it('shows nothing that could be saved over goods that can’t be loaded', async () => {
  const { id } = counter.books.products[0];
  counter.disturb('product/productView', refuse);
  await openScreen(counter, 'MiniAddProduct', { id });
  expect(screen.queryByText('保存')).toBeNull();
  await press('重新刷新');
  screen.getByText('保存');
});

it('changes the name alone of goods that another edition knows much more about', async () => {
  const { products } = counter.books;
  // Goods whose levels are all disabled are left out, because the form shows them read-only and
  // has no name to type.
  for (const { id, isGraded, levels } of products.filter((one) =>
    one.levels.some(({ enabled }) => enabled),
  )) {
    // A deep copy, because the saved goods are looked up in the same books afterwards and must be
    // compared with what they were before.
    const before = structuredClone(products.find((one) => one.id === id));
    await openScreen(counter, 'MiniAddProduct', { id, existLevel: isGraded });
    fireEvent.changeText(screen.getByLabelText('货品名称'), '新名字');
    await press('保存');
    // The id and the number of levels stand on both sides only to show in a failure which goods
    // broke.
    expect([id, levels.length, products.find((one) => one.id === id)]).toEqual([
      id,
      levels.length,
      { ...before, productName: '新名字' },
    ]);
    // Puts the old name back, so that the next round doesn't run with two goods of the same new
    // name.
    Object.assign(products.find((one) => one.id === id) ?? {}, { productName: before?.productName });
    screen.unmount();
  }
});

it('says that a save was refused, also when the backend gives no reason', async () => {
  await openScreen(counter, 'MiniAddProduct');
  fireEvent.changeText(screen.getByLabelText('货品名称'), '杨桃');
  counter.disturb('product/addProduct', () => Response.json({ code: 5000, msg: null }, { status: 500 }));
  await press('保存');
  screen.getByText('接口无数据返回');
});

// The faults appear only after the first try to save, and from then on they follow the typing. The
// name is one character over the limit of 30, and 10000.123 is over 9999.99 yet short enough to be
// typed. An emptied price is no fault: it is saved as 0.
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

it('creates no goods without a unit while the stall’s units are refused', async () => {
  const before = counter.books.products.length;
  // One refusal meets the request that the form makes on opening, the other the request that the
  // first save makes because there are still no units. The second save then gets its answer.
  for (let tries = 0; tries < 2; tries++) counter.disturb('vrnConfig/stallUnitLibrary', refuse);
  await openScreen(counter, 'MiniAddProduct');
  fireEvent.changeText(screen.getByLabelText('货品名称'), '杨桃');
  await press('保存');
  screen.getByText('货品单位加载失败，请稍后再保存：系统繁忙');
  expect(counter.books.products).toHaveLength(before);
  await press('我知道了');
  await press('保存');
  expect(counter.books.products[0]).toMatchObject({ productName: '杨桃', levels: [{ numberUnit: '件' }] });
});

it('keeps a price that a colleague has raised meanwhile, and asks about a name that both have changed', async () => {
  const [product] = counter.books.products;
  const [level] = product.levels;
  await openScreen(counter, 'MiniAddProduct', { id: product.id, existLevel: product.isGraded });
  // Changed in the books behind the open form, which still shows the old price. Since the price
  // wasn't touched there, the save must not bring the old one back.
  level.unitPrice = 120;
  fireEvent.changeText(screen.getByLabelText('货品名称'), '新名字');
  await press('保存');
  expect(product).toMatchObject({ productName: '新名字', levels: [{ unitPrice: 120 }] });
  screen.unmount();

  await openScreen(counter, 'MiniAddProduct', { id: product.id, existLevel: product.isGraded });
  // Now the same field differs on both sides, so the form has to ask. Confirming with 保存 lets the
  // entered name win.
  product.productName = '别的名字';
  fireEvent.changeText(screen.getByLabelText('货品名称'), '我的名字');
  await press('保存');
  screen.getByText(/有人已改为： 货品名称：别的名字 仍按/);
  await pressText(counter, '保存');
  expect(product.productName).toBe('我的名字');
});

it('changes the price of goods whose packs are split', async () => {
  const { products } = counter.books;
  const product = products.find(({ levels }) => levels[0].packKind === PACK_KIND.chai_bao) ?? products[0];
  const { id, isGraded } = product;
  // Taken before the save: only the first unit follows the price of the goods, and the rest must
  // keep theirs.
  const others = product.levels[0].unitList.slice(1);
  await openScreen(counter, 'MiniAddProduct', { id, existLevel: isGraded });
  fireEvent.changeText(screen.getByLabelText('销售单价'), '77');
  await press('保存');
  expect(product.levels[0]).toMatchObject({ unitPrice: 77, unitList: [{ price: 77 }, ...others] });
});
