/*
 * Checks which menu entries are offered for an edition, a stock type, a role, the held permissions
 * and the configuration. The cases fill the login singletons first and ask for the names
 * afterwards, because the conditions read those singletons when called.
 */
import { STALL_TYPE } from '@/core/constants';
import { configManager } from '@/login/config/configManager';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { manageMenu, offeredRoutes } from './manageMenu';

const { ZhuanYeBan, JiChuBan, BianJieBan } = STALL_TYPE;
/**
 * With every mapped permission held, the edition, the stock type, the role and the switches are
 * left to decide.
 */
const everything = Object.values(CodeMappingCodePermission);
/**
 * The names are joined in menu order, so a wrong order fails as well as a missing entry.
 */
const names = () =>
  manageMenu
    .flat()
    .filter(({ moduleKey }) => offeredRoutes().includes(moduleKey))
    .map(({ moduleName }) => moduleName)
    .join(' ');

const rest = '报表中心 每日菜价';

test.each([
  ['mixed stock', { saleType: 3 }, `订单管理 买家管理 货主管理 入库-批次 入库-货品 结算管理 ${rest}`],
  ['goods only', { saleType: 2 }, `订单管理 买家管理 货主管理 入库-货品 ${rest}`],
  ['batches only', { saleType: 4 }, `订单管理 买家管理 货主管理 入库-批次 结算管理 ${rest}`],
  ['a supplier', { saleType: 2, roles: ['stall_supplier'] }, `订单管理 买家管理 货主管理 ${rest}`],
  ['the basic edition', { saleType: 2, type: JiChuBan }, `订单管理 买家管理 入库-货品 ${rest}`],
  ['the convenient edition', { type: BianJieBan }, '订单管理 买家管理 每日菜价'],
])('%s', (_, user, offered) => {
  // A row states just what differs from this default: 'goods only' overrides saleType 3 with 2 and
  // keeps ZhuanYeBan.
  UserInfoManager.getInstance().setUserInfo({ type: ZhuanYeBan, saleType: 3, ...user });
  resetPermissionList(everything);
  configManager.init({ config: { dailyProductPrice: 'true' } });
  expect(names()).toBe(offered);
});

test('rights and switches decide, too', () => {
  UserInfoManager.getInstance().setUserInfo({ type: BianJieBan, saleType: 3 });
  configManager.init({ config: { showReport: '1' } });
  expect(names()).toBe('订单管理');
  resetPermissionList(everything);
  // showReport lets the report centre through in this edition. The daily prices stay away, as this
  // configuration doesn't switch them on.
  expect(names()).toBe('订单管理 买家管理 报表中心');
});
