import { appActionTypes } from '@/login/appActionTypes';

export const EMPLOYEE_LIST = 'EMPLOYEE_LIST';
export const EMPLOYEE_ROLES = 'EMPLOYEE_ROLES';
export const EMPLOYEE_ADD = 'EMPLOYEE_ADD';
export const EMPLOYEE_UPDATE = 'EMPLOYEE_UPDATE';
export const EMPLOYEE_DELETE = 'EMPLOYEE_DELETE';
export const EMPLOYEE_ENABLE = 'EMPLOYEE_ENABLE';

/** A role of the stall; `value` marks a chosen one. */
export interface EmployeeRole {
  id: number;
  name: string;
  /** As people call it. */
  remark: string;
  /** It can be given to employees. */
  enable: boolean;
  desc: string;
  value: boolean;
}

export interface Employee {
  id: number;
  name: string;
  phone: string;
  /** The employee may log in. */
  enable: boolean;
  /** The stall owner's own account. */
  stallManager: boolean;
  roles: { id: number; remark: string }[];
}

export interface EmployeeManageState {
  /** The enabled employees, in sections by the first letter of their names. */
  employeeList: { title: string; data: Employee[] }[];
  /** The disabled employees. */
  empStopList: Employee[];
  totalPage: number;
  totalSize: number;
  employeeRoles: EmployeeRole[];
}

export type EmployeeManageAction =
  | {
      type: typeof EMPLOYEE_LIST | typeof EMPLOYEE_ROLES;
      data: Partial<EmployeeManageState>;
    }
  | {
      // Signals that a change was accepted: the lists follow with their own actions.
      type: typeof EMPLOYEE_ADD | typeof EMPLOYEE_UPDATE | typeof EMPLOYEE_DELETE | typeof EMPLOYEE_ENABLE;
    }
  | { type: typeof appActionTypes.DELETE_CONFIG };

const initialEmployeeManageState: EmployeeManageState = {
  employeeList: [],
  empStopList: [],
  totalPage: 0,
  totalSize: 0,
  employeeRoles: [],
};

export function employeeManageReducer(
  state: EmployeeManageState = initialEmployeeManageState,
  action: EmployeeManageAction,
): EmployeeManageState {
  switch (action.type) {
    case EMPLOYEE_LIST:
    case EMPLOYEE_ROLES:
      return { ...state, ...action.data };
    // The stall was left: its people are none of the next one's.
    case appActionTypes.DELETE_CONFIG:
      return initialEmployeeManageState;
    default:
      return state;
  }
}
