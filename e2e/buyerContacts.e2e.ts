/*
 * Imports a phone's address book and checks that contacts become buyers, both from the buyer list
 * and on the way from the cart. The file is composed as vCard text when the chooser opens, with
 * entries for awkward cases: no number, a number already taken, a space in the name, a name that
 * is too long and an old encoding. Both tests use one app whose books carry over, while the page
 * is reloaded before each.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { tapTwice } from './support/tapTwice';
import { untilEqual } from './support/until';

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const text = (shown: string) => app.page.getByText(shown, { exact: true });
const contact = (name: string) => app.page.getByTestId('contact').filter({ has: text(name) });
const books = () => openBooks(app.backend.state, 102);

/**
 * The first character serves as the family name. Each card ends with a line break, so cards can
 * simply be joined.
 */
const person = (name: string, phone: string) =>
  `BEGIN:VCARD\r\nVERSION:3.0\r\nN:${name.slice(0, 1)};${name.slice(1)};;;\r\nFN:${name}\r\nTEL:${phone}\r\nEND:VCARD\r\n`;
/** Names as old phones in China wrote them. */
const oldPerson =
  'BEGIN:VCARD\r\nN;CHARSET=GBK;ENCODING=QUOTED-PRINTABLE:=CD=F5;=BD=A8=BE=FC\r\nTEL:13700000001\r\nEND:VCARD\r\n';
/**
 * A function because it needs the books, which exist only once the app is open. It borrows the
 * number of an existing buyer to provoke the refusal of a duplicate.
 */
const addressBook = () =>
  [
    person('赵新来', '+86 137-0000-0002'),
    person('钱没号', ''),
    person('孙重号', books().buyers.find(({ phone }) => phone)?.phone ?? ''),
    person('李 有空格', '13700000003'),
    person('欧阳名字长得放不下了', '13700000004'),
    oldPerson,
  ].join('');

/** Does what opens the choice of a file, and chooses the address book. */
async function withAddressBook(open: () => Promise<void>): Promise<void> {
  // The wait is started before the tap; the other way round, the event could pass unnoticed.
  const [chooser] = await Promise.all([app.page.waitForEvent('filechooser'), open()]);
  await chooser.setFiles({ name: '联系人.vcf', mimeType: 'text/vcard', buffer: Buffer.from(addressBook()) });
}

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(async () => {
  await app.page.reload();
  await button('开单').waitFor();
});

test('contacts become buyers; those who are buyers already are marked', async () => {
  await openEntry(app.page, '管理', '买家管理');
  await withAddressBook(() => text('导入通讯录').tap());
  await contact('王建军').getByText('已添加').waitFor();
  await contact('孙重号').getByText('添加').tap();
  await hear(app, '该号码已存在');
  await tapTwice(contact('赵新来').getByText('添加'));
  await contact('赵新来').getByText('已添加').waitFor();
  // Two taps must make one buyer. The number was '+86 137-0000-0002' in the file and is stored
  // without prefix and dashes.
  assert.equal(
    books().buyers.filter(({ name, phone }) => name === '赵新来' && phone === '13700000002').length,
    1,
  );
  await button('完成').tap();
  await text(`共${books().buyers.length + 1}个买家`).waitFor();
});

test('a contact who is found by a search becomes the buyer of the cart', async () => {
  await button('开单').tap();
  await app.page.getByRole('button', { name: /选好了/ }).tap();
  await text('买家').tap();
  await button('新增').tap();
  await withAddressBook(() => text('从通讯录中添加').tap());
  await contact('李 有空格').tap();
  await hear(app, '导入名称中不能有特殊字符');
  await text('请输入姓名或电话搜索').tap();
  await app.page.getByPlaceholder('请输入搜索项').fill('0004');
  // Leaves out contacts that are in the page but hidden. Only the number ending in 0004 matches
  // the search.
  const found = app.page.getByTestId('contact').filter({ visible: true });
  await untilEqual(() => found.count(), 1);
  // The name has ten characters in the file, of which the first nine are kept.
  await tapTwice(found.filter({ has: text('欧阳名字长得放不下') }));
  await app.page.getByTestId('contact').first().waitFor({ state: 'detached' });
  await app.page.getByRole('button', { name: '买家 欧阳名字长得放不下' }).waitFor();
  assert.equal(books().buyers.at(-1)?.name, '欧阳名字长得放不下');
});
