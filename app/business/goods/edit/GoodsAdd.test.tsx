/*
 * Drives the goods form against a simulated backend and checks what it stores, asks and shows. The
 * shared counter is that backend: tests read and change its books directly, often in the role of a
 * colleague, and spoil single answers with disturb. The moment matters: what is changed before
 * opening shapes what the form loads, what is changed afterwards shapes what a save meets. Each
 * test gets a new counter, so nothing carries over in the books.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Loading } from '@/common/component/loading.screen/Loading';
import { configManager } from '@/login/config/configManager';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { type Counter, loseAnswer, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton, pressText } from '@/testing/press';
import { spyOnConnection } from '@/testing/spyOnConnection';
import { GoodsCategoryInputItem } from '../categories/GoodsCategoryInputItem';
import type { GoodsAddParams } from './GoodsAddParams';

let counter: Counter;

beforeEach(async () => {
  counter = await openCounter();
  // The tests press 停用 and 删除, so the permissions for both are granted up front.
  resetPermissionList(
    [Permission.PERMISSION_GOODS_ENABLE, Permission.PERMISSION_GOODS_DELETE].map(
      (permission) => CodeMappingCodePermission[permission],
    ),
  );
});
// Some tests end with a question still open; it is closed here so that the next one starts without
// it.
afterEach(() => act(() => Modal.hidden()));

/**
 * Returns the object in the books itself, not a copy: writing to it changes what is stored, and a
 * reference taken before a save can show what the save did. An unknown name throws, so a mistyped
 * one fails here and not in a later expectation.
 */
const productNamed = (name: string) => {
  const found = counter.books.products.find(({ productName }) => productName === name);
  if (!found) throw new Error(`No product named ${name}`);
  return found;
};

/**
 * The parameters in more come last and override the defaults, as routeSaleType: 2 does for 苹果.
 */
async function open(name: string, more: GoodsAddParams = {}) {
  const { id, isGraded } = productNamed(name);
  const params: GoodsAddParams = { productId: id, existLevel: isGraded, routeSaleType: 1, ...more };
  return openScreen(counter, 'GoodsAdd', params);
}

const press = (name: string) => pressButton(counter, name);
const isAsked = () => screen.queryByText(/^您有内容未提交/) !== null;

test.each(['娃娃菜', '小米辣', '红薯', '冬枣', '佛手瓜'])(
  'an untouched %s is left without a question',
  async (name) => {
    const navigation = await open(name);
    await press('返回');
    expect(isAsked()).toBe(false);
    // Leaving goes through dispatch, so its call shows that nothing held the user back.
    expect(navigation.dispatch).toHaveBeenCalled();
  },
);

test('a key draws its own level alone', async () => {
  await open('冬枣');
  const [price] = screen.getAllByLabelText('销售单价');
  // Set up only after opening, so that the reads of the first drawing don't count. A second read
  // after the typing would mean that another level was drawn too.
  const readUnit = jest.spyOn(configManager, 'getWeightUnit');
  fireEvent.changeText(price, '91');
  // Each level with a fixed pack reads it once.
  expect(readUnit).toHaveBeenCalledTimes(1);
  await press('返回');
  expect(isAsked()).toBe(true);
});

test('goods that are disabled with changes on their form stay disabled when these are saved', async () => {
  await open('娃娃菜');
  fireEvent.changeText(screen.getByLabelText('销售单价'), '13');
  await press('停用');
  await press('确定');
  expect(isAsked()).toBe(true);
  // Two texts read 保存 by now, the form's button and the answer in the question; the second one is
  // pressed.
  const [, answer] = screen.getAllByText('保存');
  fireEvent.press(answer);
  await act(counter.settled);
  // The save has to bring the typed 13 without bringing back the enabled state with which the
  // goods were loaded.
  expect(productNamed('娃娃菜').levels).toMatchObject([{ unitPrice: 13, enabled: false }]);
});

test('what was typed before a refused deletion is asked about, also when the goods could not be loaded again', async () => {
  await open('娃娃菜');
  fireEvent.changeText(screen.getByLabelText('销售单价'), '13');
  counter.disturb('product/delete', () => Response.json({ code: 4002, msg: '无法删除' }));
  // One disturb spoils one answer, and a lost one is asked for again, so it takes three to make
  // the loading fail.
  for (let tries = 0; tries < 3; tries++) counter.disturb('product/productView', loseAnswer);
  await press('删除');
  await press('确定');
  expect(screen.getByLabelText('销售单价').props.value).toBe('13');
  await press('返回');
  expect(isAsked()).toBe(true);
});

test('goods are disabled while the cart holds others and the form a new level', async () => {
  await counter.add('小白菜', 1);
  // The cart line now has no productId, and a level that isn't stored yet has none either, so the
  // two could be mistaken for each other.
  for (const line of counter.lines()) line.productId = undefined;
  await open('冬枣');
  await press('新增货品等级');
  const [stop] = screen.getAllByRole('button', { name: '停用' }).slice(-1);
  fireEvent.press(stop);
  await press('确定');
  // toMatchObject also compares the length of arrays, so this shows that the new level was not
  // stored along the way.
  expect(productNamed('冬枣').levels).toMatchObject([{ enabled: false }, { enabled: false }]);
});

test('goods with a name that could not be typed today get another price', async () => {
  const product = productNamed('娃娃菜');
  // Written straight into the books, past the check that the form makes on typed names.
  product.productName = '娃娃菜 A·级';
  await open('娃娃菜 A·级');
  fireEvent.changeText(screen.getByLabelText('销售单价'), '13');
  await press('保存');
  expect(screen.queryByText(/特殊字符/)).toBeNull();
  expect(product).toMatchObject({ productName: '娃娃菜 A·级', levels: [{ unitPrice: 13 }] });
});

test('nobody takes goods for disabled when no answer has come', async () => {
  await open('娃娃菜');
  counter.disturb('product/productStatus', loseAnswer);
  await press('停用');
  await press('确定');
  // getByText throws when nothing matches, so such a line is an expectation in itself, here and
  // below.
  screen.getByText('网络异常,请稍后重试');
});

test('a category whose answer was lost is chosen like any other new one', async () => {
  await open('娃娃菜');
  await press('新增分类');
  fireEvent.changeText(screen.getByPlaceholderText('请输入分类名称'), '干货');
  // When the answer is lost, addOnce can still find the category by its name in the list, and
  // adding goes on as after a success.
  counter.disturb('category/add', loseAnswer);
  await press('确定');
  expect(screen.queryByPlaceholderText('请输入分类名称')).toBeNull();
  screen.getByRole('button', { name: '货品分类干货' });
});

test('goods can’t be saved before their new category is chosen, and keep another one that was chosen by then', async () => {
  await open('娃娃菜');
  await press('新增分类');
  fireEvent.changeText(screen.getByPlaceholderText('请输入分类名称'), '干货');
  let answer = () => {};
  // Holds back the next answer for this path until the test calls answer, which leaves time to act
  // while the form waits for its new category.
  counter.disturb('category/list', async (reply) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return reply();
  });
  fireEvent.press(screen.getByText('确定'));
  // Two turns of the event loop take the place of counter.settled, as one answer is held back on
  // purpose.
  await act(() => new Promise(setImmediate));
  await act(() => new Promise(setImmediate));
  expect(Loading.isShown()).toBe(true);
  // The wait has an end of its own.
  act(() => screen.UNSAFE_getByType(GoodsCategoryInputItem).props.onChange(2));
  // Only now does the list with the new category arrive; the 2 chosen in the meantime has to
  // outlast it.
  answer();
  await act(counter.settled);
  expect(screen.UNSAFE_getByType(GoodsCategoryInputItem).props.value).toBe(2);
});

test('new goods that are opened in a dead spot get their units, categories and baskets later', async () => {
  for (const path of ['vrnConfig/stallUnitLibrary', 'category/list', 'basket/basketList']) {
    for (let tries = 0; tries < 3; tries++) counter.disturb(path, loseAnswer);
  }
  await openScreen(counter, 'GoodsAdd', {});
  // Lost answers keep the whole form away until a retry. Refused ones, tested further down, let it
  // open with single fields marked as not loaded.
  expect(screen.queryByLabelText('货品名称')).toBeNull();
  await press('重新刷新');
  screen.getByLabelText('货品名称');
  expect(screen.UNSAFE_getByType(GoodsCategoryInputItem).props.categories.rows).not.toEqual([]);
});

test('goods in a category that could not be loaded do not ask for one', async () => {
  counter.disturb('category/list', refuse);
  await open('娃娃菜');
  screen.getByLabelText('销售单价');
  // The goods have a categoryId whose row is missing, which must not look like having no category.
  expect(screen.queryByText('请选择货品分类')).toBeNull();
});

describe('how the last goods share their stock', () => {
  const option = (name: string) => screen.getByRole('radio', { name });

  /** The answer is lost. The result brings the network back. */
  async function openInDeadSpot() {
    const connection = spyOnConnection();
    // True in the books, so that the late answer differs from the 不共用 which the second test picks
    // by hand.
    counter.books.lastUniteStock = true;
    for (let tries = 0; tries < 3; tries++) counter.disturb('product/lastUniteStock', loseAnswer);
    await openScreen(counter, 'GoodsAdd', {});
    connection.restore();
    fireEvent.press(option('分级'));
    fireEvent.changeText(screen.getByLabelText('货品名称'), '杨梅');
    fireEvent.changeText(screen.getByLabelText('货品等级'), '大');
    fireEvent.changeText(screen.getByLabelText('货品规格'), '10');
    // Handed back instead of run, so that each test decides what happens before the network
    // returns: a save in one, a choice in the other.
    return () =>
      act(async () => {
        connection.setConnected(true);
        await counter.settled();
      });
  }

  test('is chosen for new ones as soon as it has come, and nothing before', async () => {
    const reconnect = await openInDeadSpot();
    expect(option('不共用')).not.toBeChecked();
    expect(option('共用')).not.toBeChecked();
    // With neither option checked the save has to stop and ask, not fall back to one of them.
    await press('保存');
    screen.getByText('请选择库存管理方式：不共用或共用');
    await reconnect();
    expect(option('共用')).toBeChecked();
    await press('保存');
    expect(productNamed('杨梅')).toMatchObject({ isGraded: true, uniteStock: true });
  });

  test('changes nothing any more for who has chosen by then', async () => {
    const reconnect = await openInDeadSpot();
    fireEvent.press(option('不共用'));
    await reconnect();
    await press('保存');
    expect(productNamed('杨梅')).toMatchObject({ isGraded: true, uniteStock: false });
  });
});

test('new goods are not saved without a unit while the stall’s units are refused', async () => {
  for (const path of ['vrnConfig/stallUnitLibrary', 'category/list', 'basket/basketList']) {
    counter.disturb(path, refuse);
  }
  await openScreen(counter, 'GoodsAdd', {});
  screen.getByRole('button', { name: '货品分类未加载，点击重试' });
  expect(screen.getAllByText('未加载，点击重试')).toHaveLength(2);
  fireEvent.changeText(screen.getByLabelText('货品名称'), '杨梅');
  fireEvent.changeText(screen.getByLabelText('货品规格'), '10');
  // The first refusal was used up by opening. Saving asks for the units again and meets this
  // second one.
  counter.disturb('vrnConfig/stallUnitLibrary', refuse);
  await press('保存');
  screen.getByText('货品单位加载失败：系统繁忙');
  // This time the units arrive, but the save stops once more so that the user can check the unit
  // just filled in. Only the next press stores the goods.
  await press('保存');
  screen.getByText('货品单位已加载，请核对后再保存');
  screen.getByRole('button', { name: '单位件' });
  await press('保存');
  expect(productNamed('杨梅').levels).toMatchObject([{ numberUnit: '件', packWeight: 10 }]);
});

test('whoever creates goods for the picker learns that nobody could look for others of the name', async () => {
  await openScreen(counter, 'GoodsAdd', { tag: 'GoodsSelect', routeSaleType: 2 });
  const name = screen.getByLabelText('货品名称');
  fireEvent.changeText(name, '苹果');
  counter.disturb('storage/v720/productList', refuse);
  // Leaving the field starts the search for goods of the same name, and this search is what gets
  // refused.
  fireEvent(name, 'blur');
  await act(counter.settled);
  await press('未能核对是否有同名货品，点击重试');
  screen.getByText('货品已存在，请选择货品');
  expect(screen.queryByText(/未能核对/)).toBeNull();
});

test('goods of which the backend tells nothing open all the same, and can be left', async () => {
  // A success without data, unlike a refusal or a lost answer: the form has to cope with null
  // itself.
  counter.disturb('product/productView', () => Response.json({ code: 200, data: null }));
  const { dispatch } = await open('娃娃菜');
  screen.getByLabelText('货品名称');
  await press('返回');
  expect(dispatch).toHaveBeenCalled();
});

test('a unit without a name is said to have none', async () => {
  const pageList = [{ unitKey: 'X1', unitName: null, unitType: 1 }];
  counter.disturb('vrnConfig/stallUnitLibrary', () => Response.json({ code: 200, data: { pageList } }));
  await openScreen(counter, 'GoodsAdd', {});
  fireEvent.press(screen.getByRole('radio', { name: '拆包' }));
  screen.getByText('未命名 (计数)');
  // A null put into a template would show up as the word null.
  expect(screen.queryByText(/null/)).toBeNull();
});

test('a list that was refused comes when somebody wants to choose from it', async () => {
  for (const path of ['vrnConfig/stallUnitLibrary', 'category/list', 'basket/basketList']) {
    counter.disturb(path, refuse);
  }
  await openScreen(counter, 'GoodsAdd', {});
  // One press on a field without its list both loads the list and opens the choice.
  await press('货品分类未加载，点击重试');
  screen.getByText('水果');
  await press('单位未加载，点击重试');
  expect(screen.getAllByText('箱').length).toBeGreaterThan(0);
  await press('返回');
  // Lists that come late, and a look into them, don't count as changes to the goods.
  expect(isAsked()).toBe(false);
});

test('who works through the goods without a category stays among them', async () => {
  productNamed('娃娃菜').categoryId = 0;
  const onSaved = jest.fn();
  await open('娃娃菜', { categoryId: 0, onSaved });
  fireEvent.changeText(screen.getByLabelText('销售单价'), '13');
  await press('保存');
  // Comparing all the calls also shows that there was exactly one. The 0 has to arrive as a value
  // and not be dropped as falsy.
  expect(onSaved.mock.calls).toEqual([[{ categoryId: 0, isNew: false }]]);
});

// Here the books change after the form has loaded, so a save weighs three states: what was loaded,
// what is on the form and what is stored by then. A field changed on one side only keeps that
// change; one changed on both sides differently is asked about.
describe('while a colleague changes the same goods', () => {
  const price = (place = 0) => screen.getAllByLabelText('销售单价')[place];

  test('what the user hasn’t touched stays as it is stored by then', async () => {
    const apples = productNamed('苹果');
    const { categoryId } = productNamed('娃娃菜');
    await open('苹果', { routeSaleType: 2 });
    Object.assign(apples, { remark: '新到', categoryId });
    Object.assign(apples.levels[0], { unitPrice: 120, tradeFee: 2, storageType: 2 });
    // The name is the only field the user touches, so the colleague's remark, category, price, fee
    // and storage type must all survive the save.
    fireEvent.changeText(screen.getByLabelText('货品名称'), '红苹果');
    await press('保存');
    expect(apples).toMatchObject({
      productName: '红苹果',
      remark: '新到',
      categoryId,
      levels: [{ unitPrice: 120, tradeFee: 2, storageType: 2 }],
    });
  });

  test('he is asked about what both have changed', async () => {
    const apples = productNamed('苹果');
    const { dispatch } = await open('苹果', { routeSaleType: 2 });
    apples.levels[0].unitPrice = 120;
    fireEvent.changeText(price(), '90');
    await press('保存');
    screen.getByText(/有人已改为： 销售单价：120元\/箱 仍按/);
    await pressText(counter, '取消');
    // Cancelling neither stores nor leaves: the colleague's 120 stands and dispatch has not been
    // called.
    expect([apples.levels[0].unitPrice, dispatch.mock.calls.length]).toEqual([120, 0]);
    await press('保存');
    await pressText(counter, '保存');
    expect(apples.levels[0].unitPrice).toBe(90);
    expect(dispatch).toHaveBeenCalledTimes(1);
  });

  test('each level keeps what was made of it, also new ones whose answer was lost', async () => {
    const dates = productNamed('冬枣');
    const [first, second] = dates.levels;
    await open('冬枣');
    second.unitPrice = 77;
    // With the order turned, pairing levels by position would put the 91 on the wrong one; they
    // have to be paired by productId.
    dates.levels.reverse();
    fireEvent.changeText(price(), '91');
    await press('新增货品等级');
    fireEvent.changeText(screen.getAllByLabelText('货品等级').slice(-1)[0], '特大');
    if (first.packKind === 1) fireEvent.changeText(screen.getAllByLabelText('货品规格').slice(-1)[0], '10');
    counter.disturb('product/updateProduct', loseAnswer);
    await press('保存');
    // The new level may be stored already although its answer was lost. Saving again must put the
    // 99 on it and end with three levels, not add a fourth.
    fireEvent.changeText(price(2), '99');
    await press('保存');
    expect(dates.levels).toMatchObject([
      { productId: second.productId, unitPrice: 77 },
      { productId: first.productId, unitPrice: 91 },
      { level: '特大', unitPrice: 99 },
    ]);
  });

  test('a price isn’t taken for that of another pack', async () => {
    const { data } = await counter.ask('POST saas product/addProduct', {
      existLevel: false,
      uniteStock: false,
      productLevelCmdList: [{ productName: '杨梅', saleType: 2, packKind: 3, unitPrice: 8 }],
    });
    const [level] = productNamed('杨梅').levels;
    expect(level.productId).toBe(data.productIdList[0]);
    await open('杨梅', { routeSaleType: 2 });
    // The pack changes together with the price. The 9 was typed for the old pack, so it mustn't
    // quietly become the price of a 箱; the question names the stored 80元/箱.
    Object.assign(level, { packKind: 1, packWeight: 10, numberUnit: '箱', unitPrice: 80 });
    fireEvent.changeText(price(), '9');
    await press('保存');
    screen.getByText(/销售单价：80元\/箱/);
  });

  test('what was refused and put back isn’t a change of his', async () => {
    const [level] = productNamed('苹果').levels;
    await open('苹果', { routeSaleType: 2 });
    fireEvent.changeText(price(), '90');
    counter.disturb('product/updateProduct', () => Response.json({ code: 4001, msg: '单价异常' }));
    await press('保存');
    await press('我知道了');
    // Back to the price that was loaded, so the user has no change left and the 120 stands without
    // a question.
    fireEvent.changeText(price(), '85.5');
    level.unitPrice = 120;
    await press('保存');
    expect(screen.queryByText(/有人已改为/)).toBeNull();
    expect(level.unitPrice).toBe(120);
  });

  test('a level that was deleted meanwhile is made anew if the user wants it', async () => {
    const dates = productNamed('冬枣');
    await open('冬枣');
    // Takes the second level out of the books but keeps the object, so that its name and id can be
    // compared later.
    const [gone] = dates.levels.splice(1, 1);
    fireEvent.changeText(price(1), '91');
    await press('保存');
    screen.getByText(new RegExp(`等级${gone.level}已删除`));
    await pressText(counter, '保存');
    // The empty object matches the first level whatever it holds. The second has the old name and
    // the new price, but a productId of its own.
    expect(dates.levels).toMatchObject([{}, { level: gone.level, unitPrice: 91 }]);
    expect(dates.levels[1].productId).not.toBe(gone.productId);
  });
});
