import type { Employee, EmployeeManageState } from '../state';

/** Which logins are shown. */
export const Shown = { all: 1, enabled: 2, disabled: 3 } as const;
export type Shown = (typeof Shown)[keyof typeof Shown];

export interface EmployeeSection {
  title: string;
  data: Employee[];
}

const DISABLED_TITLE = '已停用';

/** The sections of the list, and how many people stand in them. A search looks at names and phone numbers. */
export function selectEmployees(
  { employeeList, empStopList }: Pick<EmployeeManageState, 'employeeList' | 'empStopList'>,
  text: string,
  shown: Shown,
): { sections: EmployeeSection[]; count: number } {
  const groups = [
    ...(shown === Shown.disabled ? [] : employeeList),
    ...(shown === Shown.enabled ? [] : [{ title: DISABLED_TITLE, data: empStopList }]),
  ];
  const sections = groups
    .map(({ title, data }) => ({
      title,
      data: data.filter(({ name, phone }) => name.includes(text) || phone.includes(text)),
    }))
    .filter(({ data }) => data.length > 0);
  return { sections, count: sections.reduce((sum, { data }) => sum + data.length, 0) };
}
