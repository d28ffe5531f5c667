/*
 * Turns employee and role records from the API into the shapes of the state: missing texts become
 * '', missing role lists become [], and a flag is set only when it is exactly true.
 */
import type { EmployeeRecord, RoleRecord } from '@/core/api/employeeApi';
import type { Employee, EmployeeRole } from './state';

export const readRole = ({ id, name, remark, enable, desc }: RoleRecord): EmployeeRole => ({
  id: Number(id),
  name: name ?? '',
  remark: remark ?? '',
  enable: enable === true,
  desc: desc ?? '',
  value: false,
});

export const readEmployee = (record: EmployeeRecord): Employee => ({
  id: Number(record.id),
  name: record.name ?? '',
  phone: String(record.phone ?? ''),
  enable: record.enable === true,
  stallManager: record.stallManager === true,
  roles: (record.roles ?? []).map(({ id, remark }) => ({ id: Number(id), remark: remark ?? '' })),
});
