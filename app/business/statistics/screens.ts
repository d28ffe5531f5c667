import type { LazyScreens } from '@/core/navigation/LazyScreens';

export const statisticsScreens = {
  RevenueManage: async () => (await import('./feeItems/RevenueManage')).RevenueManage,
  EmployeeClassesDetail: async () =>
    (await import('./employeeShift/EmployeeClassesDetail')).EmployeeClassesDetail,
  ClassesCount: async () => (await import('./mergedShifts/ClassesCount')).ClassesCount,
  ChooseClasses: async () => (await import('./shiftChoice/ChooseClasses')).ChooseClasses,
  ClassesBillStatistic: async () => (await import('./shiftBills/ClassesBillStatistic')).ClassesBillStatistic,
  InputSpend: async () => (await import('./moneyEntry/InputSpend')).InputSpend,
  StatementCenter: async () => (await import('./reports/StatementCenter')).StatementCenter,
  StatisticsWeb: async () => (await import('./reports/StatisticsWeb')).StatisticsWeb,
  GoodsSaleDetail: async () => (await import('./goodsSales/GoodsSaleDetail')).GoodsSaleDetail,
  BatchSaleDetail: async () => (await import('./goodsSales/GoodsSaleDetail')).BatchSaleDetail,
} satisfies LazyScreens;
