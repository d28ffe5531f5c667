import type { Maybe } from '@/core/api/types';

/** Ids and pack kinds arrive as numbers here and as texts there: compare them with `isSameKey`. */
export type Key = number | string;

export const isSameKey = (a: Key | null | undefined, b: Key | null | undefined): boolean =>
  String(a) === String(b);

/** The backend sends texts; a switch that was changed on the device may be a boolean. */
export type ConfigEntry = string | boolean | null | undefined;

export interface StallPrinter {
  id: Key;
  name?: string;
  /** 3 cloud printer; 7 and 8 print through the server. */
  type?: number;
  selected?: boolean;
  /** Names a cloud printer to its service. */
  machineCode?: Key | null;
}

export interface PayMethodConfig {
  payMethod: number;
  description: string;
  enable: boolean;
  sort: number;
  /** Addresses of its icon, while it is chosen and while it isn't. */
  selectedImg?: string | null;
  unselectedImg?: string | null;
}

/** A way to sell goods of one pack kind. */
export interface CalculationRule {
  id: Key;
  order: number;
  /** Offered to the cashier. */
  showFlag: boolean;
}

export interface CalculationRuleGroup {
  /** The pack kind. */
  key: Key;
  rules?: CalculationRule[];
  /** Descriptions by rule id; a rule without one is not offered. */
  ruleMap?: Record<string, string> | null;
  /** `GOODS_SALE_TYPE` by rule id. */
  goodsSaleTypeMap?: Record<string, string> | null;
}

/** A field that the cashier fills in for a line, or that goods have. Further fields pass through. */
export interface InputItemConfig {
  /** Such as "saleNumber" or "unitPrice". */
  key: string;
  desc?: string;
  order?: number;
  /** The backend's name for what is entered, such as "java.lang.Boolean" for a switch. */
  type?: Maybe<string>;
  unit?: string;
  showDesc?: boolean;
  [field: string]: unknown;
}

/** The stall's configuration as the backend sends it; reply fields beyond these are not kept. */
export interface RoleGroup {
  config?: Record<string, ConfigEntry>;
  /** The fields of goods, by pack kind. */
  batchItemConfigVoLst?: { ruleGroupKey: Key; itemKeyLst?: InputItemConfig[] }[];
  calcuStallConfigGroupLst?: CalculationRuleGroup[];
  /** The fields of a cart line, by sale rule. */
  orderInterfaceConfigVoList?: { ruleKey: Key; itemKeyLst?: InputItemConfig[] }[];
  /** The pack kinds that the stall offers. */
  stallConfigGroupLst?: { groupName?: string; key?: Key; order?: number }[];
  unitMap?: { productWeightUnit?: string[]; productNumberUnit?: string[] };
  stallPrinterVOS?: StallPrinter[];
  payMethodConfigList?: PayMethodConfig[];
}
