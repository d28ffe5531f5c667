/*
 * Maps screen names to loaders, each of which imports its module only once the loader is called.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

export const employeeScreens = {
  EmployeeManage: async () => (await import('./list/EmployeeManage')).EmployeeManage,
  ModifyEmployeeFormPage: async () => (await import('./form/ModifyEmployeeFormPage')).ModifyEmployeeFormPage,
  EmployeeDetail: async () => (await import('./detail/EmployeeDetail')).EmployeeDetail,
} satisfies LazyScreens;
