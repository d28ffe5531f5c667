import { httpRequest } from '../http/httpRequest';
import type { Id, Page } from './types';

export interface Role {
  id: number;
  name: string;
  remark: string;
  enable?: boolean;
  desc?: string;
}

export interface Employee {
  id: number;
  name: string;
  phone: string;
  enable: boolean;
  roles: Role[];
}

interface EmployeeBody {
  name: string;
  phone: string;
  roleIdList: number[];
}

export const employeeApi = {
  employList: () => httpRequest.get<Page<Employee>>('vrnUser/employ/v3170/list'),
  employDetail: (ids: Record<string, Id>) => httpRequest.get<Employee>('vrnUser/employ/view', ids),
  employRoles: (ids: Record<string, Id> = {}) => httpRequest.get<Role[]>('vrnUser/employ/roles', ids),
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
