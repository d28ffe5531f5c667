import { LazyPart } from '@/core/navigation/FetchedPart';
import { Stall_Roles_Enum, type StallRole } from '@/login/stallRoles';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { HomeBodyProps } from './parts/HomeBodyProps';

/** Each is a file of its own in the browser, so that nobody loads the home page of another role. */
const ownerHome = new LazyPart(async () => (await import('./owner/StallOwnerHome')).StallOwnerHome);
const cashierHome = new LazyPart(async () => (await import('./roles/CashierHome')).CashierHome);
const saleManagerHome = new LazyPart(async () => (await import('./roles/SaleManagerHome')).SaleManagerHome);
const supplierHome = new LazyPart(
  async () => (await import('./roles/SupplierManagerHome')).SupplierManagerHome,
);

const homeOfRole: Partial<Record<StallRole, LazyPart<HomeBodyProps>>> = {
  [Stall_Roles_Enum.STALL_SUPPLIER]: supplierHome,
  [Stall_Roles_Enum.STALL_CASHIER]: cashierHome,
  [Stall_Roles_Enum.STALL_SALER]: saleManagerHome,
  [Stall_Roles_Enum.STALL_SELLGOODS]: cashierHome,
};

/** The home page of the person's first role; those without one of their own see the owner's. */
export const getHomeBody = (role: StallRole | undefined): LazyPart<HomeBodyProps> =>
  (role && homeOfRole[role]) ?? ownerHome;

/** The home page of whoever is logged in comes together with the tabs. */
export const fetchHomeBody = () => getHomeBody(UserInfoManager.getInstance().getPriorityRole()).fetch();
