/*
 * Runs the import screen with made-up phone contacts in a mixed stall and checks the outcome in
 * the suppliers that the test backend holds. The tests press the add button, choose a kind in the
 * popup, wait until the counter has settled and then look at the books and the texts on screen.
 * Where the list of suppliers must fail, its request is disturbed beforehand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { UserInfoManager } from '@/login/UserInfoManager';
import { phoneContacts } from '@/platform/contacts';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

const MIXED_STALL = 3;
let counter: Counter;

const contact = (displayName: string, number: string) => ({ displayName, phoneNumbers: [{ number }] });

const open = async (...contacts: ReturnType<typeof contact>[]) => {
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(MIXED_STALL);
  jest.spyOn(phoneContacts, 'readAll').mockResolvedValue(contacts);
  return openScreen(counter, 'SupplierImport');
};
beforeEach(async () => {
  Modal.hidden();
  counter = await openCounter();
});
/**
 * The newest supplier as a list of one, or an empty list, which fails a match instead of throwing.
 */
const added = () => [...counter.books.suppliers.values()].slice(-1);

test('a contact becomes a supplier of the chosen kind, with a name and a phone that the stall can keep', async () => {
  await open(contact('一二三四五六七八九十一', '+86 139-0000-1111'));
  fireEvent.press(screen.getByText('添加'));
  fireEvent.press(screen.getByText('自营'));
  await act(counter.settled);
  // The name of eleven characters is cut to nine, and the number with its country code and hyphens
  // ends up as an empty phone.
  expect(added()).toMatchObject([{ name: '一二三四五六七八九', phone: '', saleType: 2 }]);
  expect(screen.queryByText('添加')).toBeNull();
});

test('whoever is a supplier can’t become one again, nor can a name with signs', async () => {
  await open(contact('王建军', ''), contact('老秦（果园）', '13900001111'));
  // Only one of the two can be added, since 王建军 is in the test books already. The other has
  // brackets in his name, so the press below ends in a refusal.
  expect(screen.getAllByText('添加').length).toBe(1);
  const before = counter.books.suppliers.size;
  fireEvent.press(screen.getByText('添加'));
  fireEvent.press(screen.getByText('代卖'));
  await act(counter.settled);
  screen.getByText('导入名称中不能有特殊字符');
  expect(counter.books.suppliers.size).toBe(before);
});

// Only the app compares phones: the stall would have the same person twice.
test.each([
  ['came late', 1, '该联系人已添加过'],
  ['don’t come', 2, '未能核对是否已添加过，仍要添加吗？'],
])('nobody is added unasked while the names of the suppliers %s', async (_what, refusals, said) => {
  // One refusal spoils only the first load: the next one succeeds and the contact is recognised.
  // Two refusals leave the suppliers unknown, so the user is asked.
  for (let count = 0; count < refusals; count++) {
    counter.disturb('supplier/v623/list', refuse);
  }
  // The contact takes the phone of a supplier in the books, so there is a duplicate to be found.
  const [{ phone }] = counter.books.suppliers.values();
  await open(contact('小王', phone));
  const before = counter.books.suppliers.size;
  fireEvent.press(screen.getByText('添加'));
  fireEvent.press(screen.getByText('代卖'));
  await act(counter.settled);
  screen.getByText(said);
  expect(counter.books.suppliers.size).toBe(before);
});

test('nobody is asked about a contact over a page that he has opened meanwhile', async () => {
  counter.disturb('supplier/v623/list', refuse);
  const { cover } = await open(contact('小王', '13900001111'));
  const before = counter.books.suppliers.size;
  // The first refusal meets the load at opening, this one the load after the press. It also covers
  // the screen before it answers, so a question would come up over the other page.
  counter.disturb('supplier/v623/list', (answer) => {
    cover('CashHome');
    return refuse(answer);
  });
  fireEvent.press(screen.getByText('添加'));
  fireEvent.press(screen.getByText('代卖'));
  await act(counter.settled);
  expect(screen.queryByText(/未能核对/)).toBeNull();
  screen.getByText('联系人“小王”还没有添加');
  expect(counter.books.suppliers.size).toBe(before);
});
