import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const statisticsScreens = {
  RevenueManage: async () => (await import('./feeItems/RevenueManage')).RevenueManage,
  EmployeeClassesDetail: async () =>
    (await import('./employeeShift/EmployeeClassesDetail')).EmployeeClassesDetail,
  ClassesCount: async () => (await import('./mergedShifts/ClassesCount')).ClassesCount,
} satisfies LazyScreens;
