import { appActionTypes } from '@/login/appActionTypes';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import {
  employeeDetail,
  employeeEnableV640,
  employeeList,
  employRoles,
  employUpdateV640,
} from './employeeActions';

let counter: Counter;
const held = () => counter.store.getState().employeeManage;

beforeEach(async () => {
  counter = await openCounter();
});

/** Keeps the next answer from this path back until it is let go. */
function holdBack(path: string): () => void {
  let letGo = () => {};
  const wait = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  counter.disturb(path, async (answer) => {
    const response = await answer();
    await wait;
    return response;
  });
  return letGo;
}

const [CASHIER, FINANCE] = [2, 3];

it('keeps the record of whoever was opened last, however late the others come', async () => {
  const { dispatch } = counter.store;
  const letGo = holdBack(`vrnUser/employ/view/${CASHIER}`);
  const slow = dispatch(employeeDetail({ id: CASHIER }));
  await dispatch(employeeDetail({ id: FINANCE }));
  letGo();
  await slow;
  expect(held().employee?.name).toBe('吴芳');
});

it('a late answer to a change leaves the record of the next employee alone', async () => {
  const { dispatch } = counter.store;
  await dispatch(employeeDetail({ id: CASHIER }));
  const answers = [holdBack(`employ/v640/enable/${CASHIER}/false`), holdBack('employ/v640/update')];
  const entry = { id: CASHIER, name: '小周', phone: '13800000002', roleIdList: [2] };
  const changes = [
    dispatch(employUpdateV640(entry, () => {}, CASHIER)),
    dispatch(employeeEnableV640(CASHIER, false)),
  ];
  await dispatch(employeeDetail({ id: FINANCE }));
  for (const letGo of answers) letGo();
  await Promise.all(changes);
  await counter.settled();
  expect(held().employee).toMatchObject({ id: FINANCE, name: '吴芳', enable: true });
  expect(held().empStopList.map(({ id }) => id)).toContain(CASHIER);
});

it('an answer from before the switch doesn’t turn it back', async () => {
  const { dispatch } = counter.store;
  await dispatch(employeeDetail({ id: CASHIER }));
  const letGo = holdBack(`vrnUser/employ/view/${CASHIER}`);
  const reload = dispatch(employeeDetail({ id: CASHIER }));
  await dispatch(employeeEnableV640(CASHIER, false));
  letGo();
  await reload;
  expect(held().employee?.enable).toBe(false);
});

it('a lock-out whose answer was lost shows all the same', async () => {
  const { dispatch } = counter.store;
  await dispatch(employeeDetail({ id: CASHIER }));
  counter.disturb(`employ/v640/enable/${CASHIER}/false`, loseAnswer);
  await dispatch(employeeEnableV640(CASHIER, false));
  await counter.settled();
  expect(held().employee?.enable).toBe(false);
  expect(held().empStopList.map(({ id }) => id)).toContain(CASHIER);
});

it('holds the new name and roles before the record is reloaded, and without', async () => {
  const { dispatch } = counter.store;
  await dispatch(employRoles());
  await dispatch(employeeDetail({ id: CASHIER }));
  const letGo = holdBack(`vrnUser/employ/view/${CASHIER}`);
  const entry = { id: CASHIER, name: '小周', phone: '13800000002', roleIdList: [4] };
  await dispatch(employUpdateV640(entry, () => {}, CASHIER));
  expect(held().employee).toMatchObject({ name: '小周', roles: [{ id: 4, remark: '卖货员' }] });
  letGo();
  await counter.settled();
});

it('no people of the last stall are left after a change of stall, nor come later', async () => {
  const { dispatch } = counter.store;
  await dispatch(employeeList());
  expect(held().employeeList[0]).toMatchObject({ title: ' ', data: [{ name: '陈立', stallManager: true }] });
  dispatch({ type: appActionTypes.DELETE_CONFIG });
  expect(held()).toMatchObject({ employeeList: [], empStopList: [], totalSize: 0 });
});
