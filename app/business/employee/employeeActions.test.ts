/*
 * Checks what the employee actions leave in the store: a change without an answer must still reach
 * the list, and a change of stall must empty it.
 */
import { appActionTypes } from '@/login/appActionTypes';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { employeeEnableV640, employeeList } from './employeeActions';

let counter: Counter;
/**
 * Reads the state anew at each call, since an object fetched earlier wouldn't show later updates.
 */
const held = () => counter.store.getState().employeeManage;

beforeEach(async () => {
  counter = await openCounter();
});

const CASHIER = 2;

it('the list holds a lock-out whose answer was lost', async () => {
  counter.disturb(`employ/v640/enable/${CASHIER}/false`, loseAnswer);
  await counter.store.dispatch(employeeEnableV640(CASHIER, false));
  // The action starts the new list request without waiting for it, so the test has to.
  await counter.settled();
  expect(held().empStopList.map(({ id }) => id)).toContain(CASHIER);
});

it('no people of the last stall are left after a change of stall, nor come later', async () => {
  const { dispatch } = counter.store;
  await dispatch(employeeList());
  // The stall's manager stands alone in the first section, whose title is a blank.
  expect(held().employeeList[0]).toMatchObject({ title: ' ', data: [{ name: '陈立', stallManager: true }] });
  dispatch({ type: appActionTypes.DELETE_CONFIG });
  expect(held()).toMatchObject({ employeeList: [], empStopList: [], totalSize: 0 });
});
