/*
 * Holds the management menu as fixed data, with a condition beside each entry, and derives from it
 * the routes offered at the moment. The conditions combine the stall's edition, its stock type,
 * the person's role, permissions and configuration switches. They are functions, so they answer
 * for the login at the time of the call and not for that at module load.
 */
import type { img } from '@/common/resources/images';
import { STALL_TYPE } from '@/core/constants';
import type { RouteName } from '@/core/navigation/routes';
import { isSaleManageBatch, isSaleManageGood } from '@/core/saleType';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { ManageDot } from '../home/noviceActions';

export interface ManageEntry {
  moduleKey: RouteName;
  moduleName: string;
  /**
   * The key of an image and not the image itself: the list looks it up in `img`.
   */
  moduleIcon: Exclude<keyof typeof img, 'novice'>;
  /** Takes the place of the usage event's usual name. */
  analyticName?: string;
  dot?: ManageDot;
  /**
   * Runs inside a store selector, so it has to stay synchronous and free of side effects.
   */
  isOffered: () => boolean;
}

const { JiChuBan, BianJieBan } = STALL_TYPE;
/**
 * True if the stall has one of the given editions: isEdition(JiChuBan, BianJieBan) holds for
 * either of the two.
 */
const isEdition = (...editions: number[]) => editions.includes(UserInfoManager.getInstance().getStallType());

/** Each list is a block of the page. */
export const manageMenu: readonly (readonly ManageEntry[])[] = [
  [
    {
      moduleKey: 'OrderManage',
      moduleName: '订单管理',
      moduleIcon: 'iconOrderMangementGreen',
      // Has no condition, so the menu offers at least this entry.
      isOffered: () => true,
    },
    {
      moduleKey: 'BuyerManage',
      moduleName: '买家管理',
      moduleIcon: 'iconBuyerMangmentGreen',
      isOffered: () => checkPermission(Permission.PERMISSION_BUYER_MANAGER),
    },
  ],
  [
    {
      moduleKey: 'SupplierManage',
      moduleName: '货主管理',
      moduleIcon: 'iconSupplierMangementGreen',
      dot: 'manage_shipper',
      // Two editions go without this entry, while the stock entries below are withheld from
      // BianJieBan alone.
      isOffered: () =>
        !isEdition(JiChuBan, BianJieBan) && checkPermission(Permission.PERMISSION_SUPPLIER_MANAGER),
    },
  ],
  [
    {
      moduleKey: 'StockManage',
      moduleName: '入库-批次',
      moduleIcon: 'iconBatchMangementGreen',
      // Shares its permission with the goods entry below, so the stock type tells them apart:
      // saleType 4 gives batches, 2 gives goods and 3 gives both.
      isOffered: () =>
        !isEdition(BianJieBan) && isSaleManageBatch() && checkPermission(Permission.PERMISSION_BATCH_MANAGER),
    },
    {
      moduleKey: 'StorageGoods',
      moduleName: '入库-货品',
      moduleIcon: 'iconStockManagement',
      // A supplier doesn't get this entry even with the permission; the batch entry above makes no
      // such check.
      isOffered: () =>
        !isEdition(BianJieBan) &&
        isSaleManageGood() &&
        !UserInfoManager.getInstance().isStallSupplier() &&
        checkPermission(Permission.PERMISSION_BATCH_MANAGER),
    },
    {
      moduleKey: 'BatchCountV630',
      moduleName: '结算管理',
      moduleIcon: 'iconRealInConmeGreen',
      // Tied to batches like the first entry of this block, so a stall with saleType 2 has no
      // settlement entry.
      isOffered: () =>
        !isEdition(BianJieBan) &&
        isSaleManageBatch() &&
        checkPermission(Permission.PERMISSION_SETTLEMENT_BILL_MANAGER),
    },
  ],
  [
    {
      moduleKey: 'StatementCenter',
      moduleName: '报表中心',
      moduleIcon: 'iconDataCountGreen',
      dot: 'manage_statement_center',
      // The switch matters to BianJieBan alone. For other editions the permission is enough, and
      // the configuration isn't even asked.
      isOffered: () =>
        checkPermission(Permission.PERMISSION_DATA_CENTER) &&
        (!isEdition(BianJieBan) || configManager.getBianjieShowReport()),
    },
  ],
  [
    {
      moduleKey: 'DayPrice',
      moduleName: '每日菜价',
      moduleIcon: 'iconProductDayPrice',
      analyticName: 'manage_day_price',
      dot: 'manage_daily_price',
      // No edition is excluded here, so BianJieBan shows the entry too.
      isOffered: () =>
        checkPermission(Permission.PERMISSION_DAY_PRICE) && configManager.getEnableDailyProductPrice(),
    },
  ],
];

/** The routes that the person may open now. */
export const offeredRoutes = (): RouteName[] =>
  manageMenu.flatMap((group) =>
    group.filter(({ isOffered }) => isOffered()).map(({ moduleKey }) => moduleKey),
  );
