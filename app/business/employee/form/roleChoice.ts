import type { EmployeeRole } from '../state';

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

/** Whether both are the same rights, in whatever order they were given. */
export const areSameRoles = (a: readonly number[], b: readonly number[]): boolean =>
  a.length === b.length && a.every((id) => b.includes(id));
