/*
 * Thunks that fetch the employees and roles into the store and that add, change, enable or disable
 * an employee. After a successful change the list is fetched again, and also after one without an
 * answer, since it may have been made all the same. A ticket or turn taken before the request
 * tells afterwards whether the result still matters; if not, the store stays untouched. The API
 * result is returned in either case, so the caller can act on its code.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addOnce } from '@/core/addOnce';
import { apiService } from '@/core/api/apiService';
import type { ApiFailure, ApiResult } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import math from '@/core/math';
import { loadPinyin } from '@/core/pinyin';
import type { AppThunk } from '@/core/store/types';
import { createTurns, takeLoginTicket } from '@/login/loginTicket';
import { areSameRoles } from './form/roleChoice';
import { readEmployee, readRole } from './readEmployee';
import {
  EMPLOYEE_ADD,
  EMPLOYEE_ENABLE,
  EMPLOYEE_LIST,
  EMPLOYEE_ROLES,
  EMPLOYEE_UPDATE,
  type Employee,
} from './state';

type Answered = AppThunk<Promise<ApiResult<unknown>>>;

/**
 * Shared by the calls of employeeList, so that overlapping requests are judged against each other.
 */
const takeListTurn = createTurns();

export const employeeList = (): Answered => async (dispatch, getState) => {
  const isWanted = takeListTurn();
  // Without the conversion some names would stand under a wrong letter.
  const pinyin = loadPinyin().catch((error) => console.warn('The pinyin conversion is missing', error));
  // Starts while the conversion is still loading, so the two waits overlap.
  const result = await apiService.employList();
  // Has to be finished before the names are grouped below. It can't throw, because a failed load
  // was caught above; the list is then built without the conversion.
  await pinyin;
  // Asked after both waits, since the answer may have become outdated during either.
  if (!isWanted()) return result;
  if (result.code === 200) {
    const { pageList, totalPage, totalSize } = result.data ?? {};
    // Missing data counts as nobody. Enabled people are grouped by name and disabled ones stay a
    // flat list: of 10 people with 2 disabled, 8 are grouped and 2 go to empStopList.
    const employees = (pageList ?? []).map(readEmployee);
    dispatch({
      type: EMPLOYEE_LIST,
      data: {
        employeeList: math.transformDataToArray(
          employees.filter(({ enable }) => enable),
          'name',
        ),
        empStopList: employees.filter(({ enable }) => !enable),
        totalPage: Number(totalPage ?? 0),
        totalSize: Number(totalSize ?? 0),
      },
    });
  } else {
    // One list holds sections and the other people, so their sum is no head count. It just tells
    // whether anything is there to show.
    const { employeeList: enabled, empStopList } = getState().employeeManage;
    // An empty list says itself why nobody is there, and the page says that it may be old when no answer comes.
    if (isAnswer(result) && enabled.length + empStopList.length > 0) tellOfFailure(result);
  }
  return result;
};

export const employRoles = (): Answered => async (dispatch) => {
  const isCurrent = takeLoginTicket();
  const result = await apiService.employRoles();
  // Roles asked for under an earlier login must not end up in the store of the next one.
  if (!isCurrent()) return result;
  // On a failure the roles already held stay as they are.
  if (result.code === 200) {
    dispatch({ type: EMPLOYEE_ROLES, data: { employeeRoles: (result.data ?? []).map(readRole) } });
  }
  return result;
};

/** Without an answer nobody knows whether a change was made: the list looks again. */
const lookAgain =
  (failure: ApiFailure): AppThunk =>
  (dispatch) => {
    // A refusal is an answer, so it calls for no new look at the list.
    if (!isAnswer(failure)) void dispatch(employeeList());
  };

export interface EmployeeEntry {
  name: string;
  phone: string;
  roleIdList: number[];
}

/** With other rights he isn't the one who was added. */
const isSame = ({ name, phone, roles }: Employee, entry: EmployeeEntry): boolean => {
  // The form has role ids while the record holds whole roles, so the ids are taken out for the
  // comparison.
  const roleIdList = roles.map(({ id }) => id);
  return name === entry.name && phone === entry.phone && areSameRoles(roleIdList, entry.roleIdList);
};

export const employeeAddV640 =
  (entry: EmployeeEntry, succeed: () => void): Answered =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    // Besides the request, addOnce is given a way to find the entered person in the list. An
    // attempt whose answer was lost can thus be recognised instead of adding the same person
    // twice.
    const result = await addOnce({
      kind: 'employee',
      entered: entry,
      add: (): Promise<ApiResult<unknown>> => apiService.employAddV640(entry),
      list: () => apiService.employList(),
      // Goes through readEmployee, so that isSame compares the same shape as the store holds.
      // Without a list the result is undefined, which means not found.
      find: (people) => people?.pageList?.map(readEmployee).find((one) => isSame(one, entry)),
    });
    // After a change of login there is no message, no callback and no dispatch, as these would
    // reach somebody else's session.
    if (!isCurrent()) return result;
    if (result.code === 200) {
      Toast.show('已添加');
      // Not awaited, so the caller's `succeed` doesn't have to wait for the list.
      void dispatch(employeeList());
      succeed();
      dispatch({ type: EMPLOYEE_ADD });
    } else {
      dispatch(lookAgain(result));
    }
    return result;
  };

export const employUpdateV640 =
  (entry: EmployeeEntry & { id: number }, succeed: () => void): Answered =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await apiService.employUpdateV640(entry);
    if (!isCurrent()) return result;
    // `succeed` runs on code 200 alone. Otherwise the caller stays where it was and has the
    // returned result to go by.
    if (result.code === 200) {
      Toast.show('已修改');
      succeed();
      dispatch({ type: EMPLOYEE_UPDATE });
      void dispatch(employeeList());
    } else {
      dispatch(lookAgain(result));
    }
    return result;
  };

/** Lets an employee log in, or no longer. */
export const employeeEnableV640 =
  (id: number, enable: boolean): Answered =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await apiService.employEnableV640({ id, enable });
    if (!isCurrent()) return result;
    // Neither a message nor a callback here: the detail page awaits the result and reads its code.
    if (result.code === 200) {
      dispatch({ type: EMPLOYEE_ENABLE });
      void dispatch(employeeList());
    } else {
      // If employee 2 was locked out but the reply got lost, this new look at the list moves the
      // person to empStopList.
      dispatch(lookAgain(result));
    }
    return result;
  };
