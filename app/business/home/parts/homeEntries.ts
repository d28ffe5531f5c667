/*
 * Holds the titles and pictures of the quick entries and decides which of them a viewer gets. The
 * choice yields names, by which title and picture are then found in the table.
 */
import type { img } from '@/common/resources/images';
import { isSaleManageBatch } from '@/core/saleType';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

export interface HomeEntry {
  title: string;
  picture: keyof typeof img & `home${string}`;
}

/**
 * `as const satisfies` checks each entry yet keeps the exact keys, from which `HomeEntryName` is
 * made.
 */
export const homeEntries = {
  creditImport: { title: '录赊欠', picture: 'homeCreditImport' },
  spendImport: { title: '录收支', picture: 'homeSpendImport' },
  quickRepay: { title: '快速还款', picture: 'homeQuickRepay' },
  statementShare: { title: '结算单分享', picture: 'homeStatementShare' },
  myshop: { title: '我的小店', picture: 'homeMyShop' },
} as const satisfies Record<string, HomeEntry>;

export type HomeEntryName = keyof typeof homeEntries;

interface Viewer {
  newUser?: boolean;
  isCashier: boolean;
  saleType?: number;
}

/** What the person finds under the dark band, as the permissions and the configuration stand now. */
export function getHomeEntries({ newUser, isCashier, saleType }: Viewer): HomeEntryName[] {
  const may = checkPermission;
  // The record type demands a rule for every entry, so a new one doesn't compile without it.
  const shown: Record<HomeEntryName, boolean> = {
    creditImport: may(Permission.PERMISSION_INPUT_CREDIT_ORDER) && (newUser || !isCashier),
    spendImport: !newUser,
    quickRepay: newUser || may(Permission.PERMISSION_BUYER_REPAYMENT),
    statementShare: may(Permission.PERMISSION_SETTLEMENT_BILL_MANAGER) && isSaleManageBatch(saleType),
    myshop: configManager.getOpenOnlineShop() && may(Permission.PERMISSION_MYSHOP),
  };
  // The names keep the order in which the rules are written above, so moving a rule moves its
  // entry.
  return (Object.keys(shown) as HomeEntryName[]).filter((name) => shown[name]);
}
