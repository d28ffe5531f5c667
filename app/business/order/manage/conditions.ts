import type { DeliveryCondition } from '@/common/component/business/filter/FilterParts';
import type { ORDER_STATUS_ENUM, ORDER_TYPE_ENUM } from '@/core/constants';

/** Which memo orders are listed. null lets both through. */
export interface MemoCondition extends DeliveryCondition {
  /** `ORDER_TYPE` codes. */
  orderTypeList?: readonly number[];
  completeStatus?: boolean | null;
  packStatus?: boolean | null;
}

export type OrderStatus = keyof typeof ORDER_STATUS_ENUM;

/** Which orders are listed. */
export interface OrderCondition extends DeliveryCondition {
  orderStatusList?: readonly OrderStatus[];
  orderTypeList?: readonly (keyof typeof ORDER_TYPE_ENUM)[];
  showRemark?: boolean | null;
}

const isSet = (value: unknown): boolean =>
  Array.isArray(value) ? value.length > 0 : value === false || Boolean(value);

/** The fields that choose something: no empty list, no 0, no null. */
export const chosenFields = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => isSet(value))) as Partial<Fields>;

export const isFiltered = (condition: MemoCondition | OrderCondition): boolean =>
  Object.keys(chosenFields(condition)).length > 0;
