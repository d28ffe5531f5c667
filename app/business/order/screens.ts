/*
 * Maps each order screen's name to a function that imports its module when called and resolves to
 * the component, so a screen's code is not loaded before it is asked for.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

/**
 * satisfies checks the entries while keeping the exact screen names in the type.
 */
export const orderScreens = {
  BatchOrderList: async () => (await import('./shiftOrders/BatchOrderList')).BatchOrderList,
  OrderManage: async () => (await import('./manage/OrderManage')).OrderManage,
  OrderDetailForCode: async () => (await import('./memoDetail/OrderDetailForCode')).OrderDetailForCode,
  ComplementWeightAndPrice: async () =>
    (await import('./completion/ComplementWeightAndPrice')).ComplementWeightAndPrice,
  OrderDetail: async () => (await import('./orderDetail/OrderDetail')).OrderDetail,
  OrderEditReturnGood: async () => (await import('./returnCost/OrderEditReturnGood')).OrderEditReturnGood,
} satisfies LazyScreens;
