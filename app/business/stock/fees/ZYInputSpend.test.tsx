import { fireEvent, screen } from '@testing-library/react-native';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { type BatchFeeEntry, FINANCE_TYPE, type SupplierRef } from '../models';

const supplierList: SupplierRef[] = [
  { personId: 11, name: '赵德明' },
  { personId: 12, name: '孙桂兰' },
  { personId: 0, name: '无货主' },
];
const stored: BatchFeeEntry = {
  id: 5,
  amount: 100,
  method: 2,
  categoryId: 999,
  value: '旧项',
  financeType: FINANCE_TYPE.stallExpense,
  supplierPersonIdList: [12],
  supplierNameList: ['孙桂兰'],
  imgs: [],
  remark: '夜里',
  handId: 0,
  createUid: 1,
};

type Opening = { supplierList?: SupplierRef[]; averageSupplier?: boolean } & (
  | { tag: 'add' }
  | { tag: 'edit'; data: BatchFeeEntry }
);

async function openForm(params: Opening) {
  const onEntered = jest.fn();
  const counter = await openCounter();
  await openScreen(counter, 'ZYInputSpend', { ...params, onEntered });
  const press = async (...texts: string[]) => {
    for (const text of texts) await pressText(counter, text);
  };
  /** The button of the form, not that of a sheet. */
  const save = () => fireEvent.press(screen.getAllByText('保存')[0]);
  const type = (amount: string) => fireEvent.changeText(screen.getByPlaceholderText('请输入金额'), amount);
  return { counter, onEntered, press, save, type };
}

test.each([
  ['', '请填写支出金额！'],
  ['0.00', '请填写支出金额！'],
  ['-5', '金额不能为负数！'],
  ['1.234', undefined],
])('an amount of "%s" isn’t taken', async (amount, message) => {
  const { onEntered, save, type } = await openForm({ tag: 'add' });
  type(amount);
  save();
  if (message) expect(screen.getByText(message)).toBeTruthy();
  expect(onEntered).not.toHaveBeenCalled();
});

test('a new fee has the first item of its kind, and the suppliers that are left in the sheet', async () => {
  const { counter, onEntered, press, save, type } = await openForm({
    tag: 'add',
    supplierList,
    averageSupplier: true,
  });
  type('30');
  await press('货主垫付', '商行支出', '货主垫付', '全部货主', '全选', '保存');
  expect(screen.getByText('至少选择一条')).toBeTruthy();
  await press('赵德明', '无货主', '保存', '2个货主', '取消');
  save();
  const item = counter.books.feeItems.find(
    ({ dictTypeCode, attribute }) => dictTypeCode === 'accountsAct' && attribute === '1',
  );
  expect(onEntered).toHaveBeenCalledWith({
    amount: '30',
    method: 1,
    categoryId: item?.id,
    value: item?.value,
    financeType: FINANCE_TYPE.supplierAdvance,
    supplierPersonIdList: [11, 0],
    supplierNameList: ['赵德明', '无货主'],
    imgs: [],
  });
  expect(counter.requests.filter(({ path }) => path === 'dictionary/list')).toHaveLength(2);
});

test('a stored fee keeps its kind, and whatever isn’t changed', async () => {
  const { onEntered, press, save, type } = await openForm({ tag: 'edit', data: stored });
  await press('货主垫付');
  expect(screen.getByText('费用类型无法修改，请删除后重新添加')).toBeTruthy();
  type('120');
  save();
  expect(onEntered).toHaveBeenCalledWith({ ...stored, amount: '120' });
});
