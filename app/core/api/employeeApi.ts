import { httpRequest } from '../http/httpRequest';
import type { Id, Maybe, Page } from './types';

export interface RoleRecord {
  id: Id;
  name?: Maybe<string>;
  remark?: Maybe<string>;
  /** It can be given to employees. */
  enable?: Maybe<boolean>;
  desc?: Maybe<string>;
}

export interface EmployeeRecord {
  id: Id;
  name?: Maybe<string>;
  phone?: Maybe<Id>;
  enable?: Maybe<boolean>;
  /** Marks the stall owner's own account; in the list only. */
  stallManager?: Maybe<boolean>;
  roles?: Maybe<RoleRecord[]>;
}

interface EmployeeBody {
  name: string;
  phone: string;
  roleIdList: number[];
}

export const employeeApi = {
  employList: () => httpRequest.getWithHideError<Maybe<Page<EmployeeRecord>>>('vrnUser/employ/v3170/list'),
  employDetail: (ids: Record<string, Id>) =>
    httpRequest.getWithHideError<Maybe<EmployeeRecord>>('vrnUser/employ/view', ids),
  employRoles: (ids: Record<string, Id> = {}) =>
    httpRequest.getWithHideError<Maybe<RoleRecord[]>>('vrnUser/employ/roles', ids),
  employAddV640: (body: EmployeeBody) => httpRequest.sassPost<unknown>('employ/v640/add', body),
  employUpdateV640: (body: EmployeeBody & { id: Id }) =>
    httpRequest.sassPut<unknown>('employ/v640/update', body),
  employDelete: (body: object) => httpRequest.post<unknown>('vrnUser/employ/delete', body),
  // The code is typed by the user: unencoded it could add parameters of its own.
  employEnableV640: ({ id, enable, code = '' }: { id: Id; enable: boolean; code?: string }) =>
    httpRequest.sassPut<unknown>(
      `employ/v640/enable/${id}/${enable}${enable ? `?code=${encodeURIComponent(code)}` : ''}`,
    ),
};
