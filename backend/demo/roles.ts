import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import type { StallRole } from '@/login/stallRoles';

export interface Role {
  id: number;
  name: StallRole;
  /** As people call it. */
  remark: string;
  desc: string;
  /** It can be given to employees. */
  enable: boolean;
  permissions: ReadonlySet<string>;
}

const everyPermission = Object.values(CodeMappingCodePermission);
const without = (...modules: string[]) =>
  everyPermission.filter((code) => !modules.some((module) => code.startsWith(`02.${module}.`)));

const role = (
  id: number,
  name: StallRole,
  remark: string,
  desc: string,
  permissions: readonly string[],
): Role => ({ id, name, remark, desc, enable: name !== 'stall_owner', permissions: new Set(permissions) });

/** What the people of every stall may do. */
export const roles: readonly Role[] = [
  role(1, 'stall_owner', '档主', '拥有商行的全部权限，不可分配', everyPermission),
  role(2, 'stall_cashier', '收银员', '开单、收银、管理买家和货品，每班交账', without('007', '008')),
  role(3, 'stall_finance', '财务', '查看全部账目和报表，可修改人员的角色', [
    ...without('007'),
    '02.007.001',
    '02.007.004',
  ]),
  role(
    4,
    'stall_sellGoods',
    '卖货员',
    '在档口卖货，不经手交账、报表和采购成本',
    without('007', '008', '010', '013'),
  ),
  role(5, 'stall_saler', '销售经理', '开码单，查看自己的销售业绩', without('006', '007', '008', '010')),
  role(
    6,
    'stall_supplier',
    '货主',
    '在商行卖自己的货：开码单，查看买家赊欠、批次和库存',
    [
      Permission.PERMISSION_HOME_CASH,
      Permission.PERMISSION_CREATE_ENTER,
      Permission.PERMISSION_OPEN_MEMO,
      Permission.PERMISSION_MEMO_LIST,
      Permission.PERMISSION_CASHIER_ORDER_LIST,
      Permission.PERMISSION_BUYER_MANAGER,
      Permission.PERMISSION_SHOW_STOCK,
      Permission.PERMISSION_BATCH_MANAGER,
    ].map((key) => CodeMappingCodePermission[key]),
  ),
];

/** The codes of everything that somebody with these roles may do. */
export const permissionsOf = (held: readonly StallRole[]): string[] => [
  ...new Set(roles.flatMap(({ name, permissions }) => (held.includes(name) ? [...permissions] : []))),
];
