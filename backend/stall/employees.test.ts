/*
 * Tests the staff routes, giving up an account, access to the contract and the fee on goods by
 * sending requests as logged-in people. Each test creates its own backend, so changes made in one
 * do not reach the next. Most steps judge the answer's code, and some look into backend.state for
 * what no answer tells.
 */
import { createBackend } from '../createBackend';
import { logIn } from '../testing/testClient';

const OWNER = '13800000001';
const CASHIER = { id: 2, name: '周敏', phone: '13800000002' };
const FINANCE = '13800000003';
const newcomer = { name: '小钱', phone: '13900000001', roleIdList: [2] };
/**
 * Acceptable as it stands, so that each refused row below can spoil one thing. Rows with another
 * id bring another phone along, so that the phone is not what gets them refused.
 */
const update = { ...CASHIER, roleIdList: [4] };

it('a new employee logs in, gets another role at once, and is locked out with the next request', async () => {
  const backend = createBackend();
  const { ask } = await logIn(backend, OWNER);
  expect(await ask('POST saas employ/v640/add', newcomer)).toMatchObject({ code: 200 });
  const { pageList } = (await ask('GET main vrnUser/employ/v3170/list')).data;
  // Adding answers with no id, so it is looked up in the list by phone.
  const { id } = pageList.find(({ phone }: { phone: string }) => phone === newcomer.phone);

  const employee = await logIn(backend, newcomer.phone);
  // Asks with the same login each time, which shows that a change of roles works without logging
  // in again.
  const rights = async () => (await employee.ask('POST saas user/baseData', {})).data?.permissionCodeList;
  expect(await rights()).toContain('02.010.001');
  await ask('PUT saas employ/v640/update', { ...newcomer, id, roleIdList: [4] });
  expect(await rights()).not.toContain('02.010.001');

  await ask(`PUT saas employ/v640/enable/${id}/false`, {});
  expect(await employee.ask('POST saas user/baseData', {})).toMatchObject({ code: 401 });
  // The old login is gone and a new one is refused as well, until the membership is switched on
  // again.
  await expect(logIn(backend, newcomer.phone)).rejects.toThrow();
  // The query must not end up in the last path segment: "true?code=" would be neither true nor
  // false and would be refused, and the login that follows would fail.
  await ask(`PUT saas employ/v640/enable/${id}/true?code=`, {});
  expect((await logIn(backend, newcomer.phone)).accessToken).toBeTruthy();
});

it('a person of two stalls has a name in each, and is locked out of one alone', async () => {
  const backend = createBackend();
  const { ask } = await logIn(backend, OWNER);
  const phone = '13800000027';
  // The phone belongs to somebody already, so this adds a second membership to person 27. The
  // other stall still reads its own name for that person.
  await ask('POST saas employ/v640/add', { name: '燕子', phone, roleIdList: [2] });
  const other = await logIn(backend, '13800000017');
  expect((await other.ask('GET main vrnUser/employ/view/27')).data.name).toBe('罗燕');

  const person = await logIn(backend, phone);
  await ask('PUT saas employ/v640/enable/27/false', {});
  // The login survives because enable deletes only sessions of the stall that switched the person
  // off. That stall is gone from the list, and switching to it is refused.
  expect(await person.ask('GET saas org/stall/list')).toMatchObject({ code: 200, data: [{ stallId: 107 }] });
  expect(await person.ask('POST saas v720/switchover/stall', { selectStallId: 102 })).toMatchObject({
    code: 9005,
  });
});

// Each row gives who asks, their phone, the call, its body and the expected code. On the staff
// routes 403 means that the caller lacks the route's right, and 4001 that the route itself
// declined.
it.each<[string, string, string, object | undefined, number]>([
  ['a cashier', CASHIER.phone, 'GET main vrnUser/employ/v3170/list', undefined, 403],
  ['a cashier', CASHIER.phone, 'GET main vrnUser/employ/view/3', undefined, 403],
  ['a clerk who may only change', FINANCE, 'POST saas employ/v640/add', newcomer, 403],
  ['a clerk who may only change', FINANCE, 'PUT saas employ/v640/enable/2/false', {}, 403],
  ['another stall', '13800000017', 'GET main vrnUser/employ/view/2', undefined, 4001],
  ['another stall', '13800000017', 'PUT saas employ/v640/enable/2/false', {}, 4001],
  ['the owner', OWNER, 'PUT saas employ/v640/enable/1/false', {}, 4001],
  ['the owner', OWNER, 'PUT saas employ/v640/update', { ...update, id: 1, phone: OWNER }, 4001],
  ['the owner', OWNER, 'PUT saas employ/v640/update', { ...update, id: 8, phone: '13800000008' }, 4001],
  ['the owner', OWNER, 'PUT saas employ/v640/update', { ...update, phone: '13900000009' }, 4001],
  ['the owner', OWNER, 'PUT saas employ/v640/update', { ...update, roleIdList: [1] }, 4001],
  ['the owner', OWNER, 'POST saas employ/v640/add', { ...newcomer, roleIdList: [] }, 4001],
  ['the owner', OWNER, 'POST saas employ/v640/add', { ...newcomer, phone: CASHIER.phone }, 4001],
  ['the owner', OWNER, 'POST saas employ/v640/add', { ...newcomer, phone: '139' }, 4001],
  ['a supplier', '13800000006', 'POST main vrnUser/stall/v340/tradeFee', { open: false }, 403],
  [
    'a supplier by another road',
    '13800000006',
    'POST main cashierConfigResource/updateConfig',
    { configKey: 'tradeFee', configValue: '{}' },
    10001,
  ],
  ['an employee', CASHIER.phone, `GET main vrnUser/disableStallSmsSend/${CASHIER.phone}`, undefined, 4001],
  ['an owner for somebody else', OWNER, `GET main vrnUser/disableStallSmsSend/${FINANCE}`, undefined, 4001],
])('%s (%s) is refused %s', async (_who, phone, call, body, code) => {
  const backend = createBackend();
  // The routes change people in place, so the comparison needs a deep copy; a mere reference would
  // change along with them and always match.
  const before = structuredClone(backend.state.people);
  const { ask } = await logIn(backend, phone);
  expect((await ask(call, body)).code).toBe(code);
  expect(backend.state.people).toEqual(before);
  expect(backend.state.cancellationCodes.size).toBe(0);
});

it('an owner gives up the account with a code of its own kind, and is logged out everywhere', async () => {
  const backend = createBackend();
  // This second login of the same owner makes no request until the end, where it proves that
  // giving up the account ends all logins and not just the one that asked.
  const first = await logIn(backend, OWNER);
  const { ask } = await logIn(backend, OWNER);
  await ask(`GET main vrnUser/disableStallSmsSend/${OWNER}`);
  const code = backend.state.cancellationCodes.get(OWNER)?.code;
  // Guarantees a code that differs from the real one: 0000, or 1111 if the real one happens to be
  // 0000.
  const wrong = code === '0000' ? '1111' : '0000';
  expect(await ask(`PUT main vrnUser/disableStall/${OWNER}/${wrong}`, {})).toMatchObject({ code: 10003 });
  expect(await ask(`PUT main vrnUser/disableStall/${OWNER}/${code}`, {})).toMatchObject({ code: 200 });
  expect(await first.ask('GET saas org/stall/list')).toMatchObject({ code: 401 });
  await expect(logIn(backend, OWNER)).rejects.toThrow();
});

// Here the HTTP status of a page is checked. The owner of a mini stall is refused like an
// employee, because the page wants a full stall.
it.each([
  ['owner', OWNER, 200],
  ['employee', FINANCE, 403],
  ['owner of a mini stall', '13800000011', 403],
])('the %s asks for the contract: %s', async (_who, phone, status) => {
  const backend = createBackend();
  const { openPage } = await logIn(backend, phone);
  expect((await openPage('signed-contract')).status).toBe(status);
});

it('a stall without the fee on goods has no cell for it', async () => {
  const { ask } = await logIn(createBackend(), OWNER);
  // Searches the whole answer as text, so the cell must be missing from every rule and not only
  // from one.
  const hasCell = async () =>
    JSON.stringify((await ask('GET saas config/app')).data).includes('unitTradeFee');
  expect(await hasCell()).toBe(true);
  await ask('POST main vrnUser/stall/v340/tradeFee', { open: false });
  expect(await hasCell()).toBe(false);
});
