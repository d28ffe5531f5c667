import type { Employee, EmployeeRole } from '../state';

/** What a new employee starts with: the first role that can be given. 0 stands for none; nothing is known without roles. */
export const firstRoles = (roles: readonly EmployeeRole[]): number[] =>
  roles.length === 0 ? [] : [roles.find(({ enable }) => enable)?.id ?? 0];

/** What a tap on a role leaves chosen. The only role of a stall can't be taken away. */
export function toggleRole(
  chosen: readonly number[],
  { id, enable }: EmployeeRole,
  roles: readonly EmployeeRole[],
): readonly number[] {
  if (!enable) return chosen;
  if (!chosen.includes(id)) return [...chosen, id];
  return roles.length > 1 ? chosen.filter((one) => one !== id) : chosen;
}

/** The roles of an employee in an order that doesn't tell who has chosen them. */
export const sortRoles = (roles: Employee['roles']): Employee['roles'] =>
  roles.filter(({ id }) => id !== 0).sort((a, b) => a.id - b.id);
