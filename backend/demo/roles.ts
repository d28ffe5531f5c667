/*
 * Holds the one table of roles that all stalls share, and answers which permission codes a set of
 * roles gives. Permission keys are gathered into groups, the groups are spread into the roles, and
 * role() turns the keys into codes once, when the module loads. permissionsOf then joins the codes
 * of the held roles without duplicates, in the order of the table. A key added to a group reaches
 * every role that spreads it.
 */
import {
  CodeMappingCodePermission,
  Permission,
  type PermissionKey,
} from '@/login/permissions/permissionKeys';
import type { StallRole } from '@/login/stallRoles';

/**
 * A finished entry of the table, as role() builds it: its permissions are already codes, no longer
 * keys.
 */
export interface Role {
  id: number;
  /**
   * permissionsOf finds a role by this name, so two entries with the same name would both count.
   * role() also compares it with 'stall_owner' to set enable.
   */
  name: StallRole;
  /** As people call it. */
  remark: string;
  /**
   * Plain text that nothing here checks against the permissions, so a change to a role's groups
   * may call for new wording.
   */
  desc: string;
  /** It can be given to employees. */
  enable: boolean;
  /**
   * Codes, so looking up a permission key here is not the same as looking up its code. A key
   * without a code leaves no trace in the set.
   */
  permissions: ReadonlySet<string>;
}

// Rights that are given together. A new one comes to nobody but the owner until it stands here, or at a role below.

/** Orders and money, at the counter and afterwards. */
const selling = [
  Permission.PERMISSION_FREE_CUSTOMER,
  Permission.PERMISSION_INVITE_CODE,
  Permission.PERMISSION_HOME_CASH,
  Permission.PERMISSION_CREATE_ENTER,
  Permission.PERMISSION_CREATE_ORDER,
  Permission.PERMISSION_ORDER_CANCEL_RECREATE,
  Permission.PERMISSION_ORDER_REFUND_RECREATE,
  Permission.PERMISSION_INPUT_CREDIT_ORDER,
  Permission.PERMISSION_OPEN_MEMO,
  Permission.PERMISSION_HAND_CANCEL,
  Permission.PERMISSION_MEMO_LIST,
  Permission.PERMISSION_CASHIER_ORDER_LIST,
  Permission.PERMISSION_CANCEL_REPAY,
  Permission.PERMISSION_CHANGE_HAND_ORDER,
  Permission.PERMISSION_RETURN_ORDER,
  Permission.PERMISSION_DELETE_MEMO,
  Permission.PERMISSION_CREATE_ORDER_TIME,
  Permission.PERMISSION_PRE_HAND_CANCEL,
  Permission.PERMISSION_CHANGE_NOT_HAND_ORDER,
  Permission.PERMISSION_BASKET_RETURN,
  Permission.PERMISSION_BASKET_MANAGE,
];
/**
 * Four roles take the whole group. 'stall_supplier' gets just PERMISSION_BUYER_MANAGER from it,
 * named on its own, so a key added here doesn't reach that role.
 */
const buyers = [
  Permission.PERMISSION_BUYER_MANAGER,
  Permission.PERMISSION_BUYER_CREATE,
  Permission.PERMISSION_BUYER_MODIFY,
  Permission.PERMISSION_BUYER_DELETE,
  Permission.PERMISSION_BUYER_REPAYMENT,
  Permission.PERMISSION_BUYER_ENABLE,
  Permission.PERMISSION_BUYER_PRESTORE,
];
/** What the stall sells, also online. */
const goods = [
  Permission.PERMISSION_GOODS_ADD,
  Permission.PERMISSION_GOODS_EDIT,
  Permission.PERMISSION_GOODS_DELETE,
  Permission.PERMISSION_GOODS_ENABLE,
  Permission.PERMISSION_SHOW_STOCK,
  Permission.PERMISSION_DAY_PRICE,
  Permission.PERMISSION_MYSHOP,
];
/**
 * 'stall_supplier' doesn't spread this group either and names PERMISSION_BATCH_MANAGER alone.
 */
const stock = [
  Permission.PERMISSION_BATCH_MANAGER,
  Permission.PERMISSION_BATCHMANGEMENT_ADD,
  Permission.PERMISSION_BATCHMANGEMENT_EDIT,
  Permission.PERMISSION_BATCHMANGEMENT_DELETE,
  Permission.PERMISSION_CANCEL_SELL_OUT,
  Permission.PERMISSION_STOCK_LIST_DELETE,
  Permission.PERMISSION_PURCHASE_RETURN,
  Permission.PERMISSION_BATCHMANGEMENT_OPERATE,
];
/** What suppliers get for their batches. */
const settlements = [
  Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
  Permission.PERMISSION_SETTLEMENT_TO_SETTLE,
  Permission.PERMISSION_SETTLEMENT_CANCEL_SETTLE,
  Permission.PERMISSION_SETTLEMENT_SETTLE_RULE,
  Permission.PERMISSION_SETTLEMENT_SHARE,
  Permission.PERMISSION_ADD_SETTLEMENT_FEE,
  Permission.PERMISSION_EDIT_SETTLEMENT_FEE,
  Permission.PERMISSION_DELETE_HAND_SETTLEMENT_FEE,
  Permission.PERMISSION_DELETE_SETTLEMENT_FEE,
];
/**
 * Goes to the cashier, finance and 'stall_sellGoods' roles, but not to 'stall_saler', which
 * otherwise shares the larger groups with them.
 */
const suppliers = [
  Permission.PERMISSION_SUPPLIER_MANAGER,
  Permission.PERMISSION_SUPPLIER_ADD,
  Permission.PERMISSION_SUPPLIER_EDIT,
  Permission.PERMISSION_SUPPLIER_DELETE,
  Permission.PERMISSION_SUPPLIER_PAYMENT,
  Permission.PERMISSION_SUPPLIER_ENABLE,
  Permission.PERMISSION_SUPPLIER_PAYMENT_CANCEL,
];
/**
 * What sets the cashier and finance roles apart from 'stall_sellGoods', together with
 * PERMISSION_PROCUREMENT_COSTS.
 */
const shifts = [Permission.PERMISSION_CLASSES_COUNT_ENTER, Permission.PERMISSION_HAND_ACCOUNT];
/**
 * Besides the owner, who gets all of Permission, the finance role alone has these.
 */
const reports = [Permission.PERMISSION_DATA_CENTER, Permission.PERMISSION_SALE_STATISTICS_BY_GOODS];

/**
 * Keys without a code become an empty list, which flatMap drops; without that fallback the set
 * would hold undefined. Three keys of which one has no code thus give at most two entries. The
 * owner's role is the one that comes out with enable false. As a const, this function has to stand
 * above the table that calls it.
 */
const role = (
  id: number,
  name: StallRole,
  remark: string,
  desc: string,
  permissions: readonly PermissionKey[],
): Role => ({
  id,
  name,
  remark,
  desc,
  enable: name !== 'stall_owner',
  // Some rights are for the phone minimal edition alone, and have no code.
  permissions: new Set(permissions.flatMap((key) => CodeMappingCodePermission[key] ?? [])),
});

/** What the people of every stall may do. */
export const roles: readonly Role[] = [
  role(1, 'stall_owner', '档主', '拥有商行的全部权限，不可分配', Object.values(Permission)),
  role(2, 'stall_cashier', '收银员', '开单、收银、管理买家和货品，每班交账', [
    ...selling,
    ...buyers,
    ...goods,
    ...stock,
    ...settlements,
    ...suppliers,
    ...shifts,
    Permission.PERMISSION_PROCUREMENT_COSTS,
  ]),
  role(3, 'stall_finance', '财务', '查看全部账目和报表，可修改人员的角色', [
    ...selling,
    ...buyers,
    ...goods,
    ...stock,
    ...settlements,
    ...suppliers,
    ...shifts,
    ...reports,
    Permission.PERMISSION_PROCUREMENT_COSTS,
    Permission.PERMISSION_EMPLOYER_MANAGER,
    Permission.PERMISSION_EMPLOYER_UPDATE,
  ]),
  role(4, 'stall_sellGoods', '卖货员', '在档口卖货，不经手交账、报表和采购成本', [
    ...selling,
    ...buyers,
    ...goods,
    ...stock,
    ...settlements,
    ...suppliers,
  ]),
  role(5, 'stall_saler', '销售经理', '开码单，查看自己的销售业绩', [
    ...selling,
    ...buyers,
    ...goods,
    ...stock,
    ...settlements,
    Permission.PERMISSION_PROCUREMENT_COSTS,
  ]),
  role(6, 'stall_supplier', '货主', '在商行卖自己的货：开码单，查看买家赊欠、批次和库存', [
    Permission.PERMISSION_HOME_CASH,
    Permission.PERMISSION_CREATE_ENTER,
    Permission.PERMISSION_OPEN_MEMO,
    Permission.PERMISSION_MEMO_LIST,
    Permission.PERMISSION_CASHIER_ORDER_LIST,
    Permission.PERMISSION_BUYER_MANAGER,
    Permission.PERMISSION_SHOW_STOCK,
    Permission.PERMISSION_BATCH_MANAGER,
  ]),
];

/** The codes of everything that somebody with these roles may do. */
export const permissionsOf = (held: readonly StallRole[]): string[] => [
  ...new Set(roles.flatMap(({ name, permissions }) => (held.includes(name) ? [...permissions] : []))),
];
