import { act } from '@testing-library/react-native';
import { BuyerAction } from '../business/buyer/actions/BuyerAction';
import { CashAction } from '../business/cashier/checkout/CashAction';
import { TABS, type TabKey } from '../business/home/state';
import { switchTab } from '../business/tabs/tabActions';
import { CashType } from '../core/CashType';
import { type RouteName, routes } from '../core/navigation/routes';
import { getPermissionList } from '../login/permissions/heldPermissionCodes';
import { ROLE_PRIORITY } from '../login/stallRoles';
import { UserInfoManager } from '../login/UserInfoManager';
import type { fakeTime } from './fakeTime';
import type { Counter } from './openCounter';
import { openScreen } from './openScreen';
import { createFormParams, createPageParams, debtorOf } from './pageParams';
import { startAnew } from './startAnew';

// Every page with something to show. For tests that hold for all of them.

export interface Opening {
  params?: object;
  /** What leads to the page, on a good network. */
  prepare?: (counter: Counter) => unknown;
  /** The last step to it, on the same network as the page itself. */
  enter?: () => unknown;
}

/** All pages but the first one, and the one that the login shows in a window of its own. */
export const pageNames = (Object.keys(routes) as RouteName[]).filter(
  (name) => name !== 'Privacy2' && name !== 'Tabbar',
);

const be = (role: string) => {
  const person = UserInfoManager.getInstance();
  // Each login brings the permissions anew.
  const permissionCodeList = [...getPermissionList()];
  person.setUserInfo({ ...person.getUserInfo(), roles: [role], permissionCodeList });
};

const show = (tab: TabKey): Opening => ({ prepare: ({ store }) => store.dispatch(switchTab(tab)) });

/** The first page asks for much: each of its homes and tabs has a test of its own. */
export const firstPages = Object.entries<Opening>({
  ...Object.fromEntries(ROLE_PRIORITY.map((role) => [role, { prepare: () => be(role) }])),
  [TABS.DISCOVERY]: show(TABS.DISCOVERY),
  [TABS.PERSON]: show(TABS.PERSON),
});

/** Pages that show what the store holds, or whoever is logged in. */
function createSituations(counter: Counter): Partial<Record<RouteName, Opening[]>> {
  const debtor = debtorOf(counter);
  const { personId: buyerId, name: buyerName, creditAmount } = debtor;
  debtor.prestoreAmount = 60;
  const callback = () => {};
  const fill = () => counter.add('苹果', 2);
  const choose = () => counter.store.dispatch(CashAction.changeBuyer(buyerName, buyerId));
  const order = async () => {
    await fill();
    await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
  };
  const repay = () =>
    counter.store.dispatch(BuyerAction.cashRepaymentOnPress({ buyerId, buyerName, creditAmount }));
  return {
    MiniTabsView: [show(TABS.HOME), show(TABS.PERSON)],
    ShopCar: [{ prepare: fill, enter: choose }],
    Gathering: [
      { params: { type: CashType.cash, callback }, prepare: order, enter: choose },
      { params: { type: CashType.repayment, callback }, enter: repay },
    ],
  };
}

export function openingsOf(counter: Counter, name: RouteName): Opening[] {
  const params = [...(createPageParams(counter)[name] ?? [{}]), ...(createFormParams(counter)[name] ?? [])];
  return createSituations(counter)[name] ?? params.map((one) => ({ params: one }));
}

/**
 * Opens the page as if the app had just been started by the stall's owner; `onTheWay` runs when all that leads to it has
 * been done. `asked` are the paths that the page has sent requests to.
 */
export async function openPage(
  counter: Counter,
  time: ReturnType<typeof fakeTime>,
  name: RouteName,
  { params, prepare, enter }: Opening,
  onTheWay = () => {},
) {
  time.rewind();
  await startAnew(counter);
  be('stall_owner');
  await prepare?.(counter);
  onTheWay();
  const sent = counter.requests.length;
  await act(async () => {
    void enter?.();
    await counter.settled();
  });
  const below = ['Tabbar'] as const;
  const page = await openScreen(
    { ...counter, below },
    name as 'Message',
    { ...params } as Record<string, unknown>,
  );
  await time.pass(counter, 1000);
  return { ...page, asked: new Set(counter.requests.slice(sent).map(({ path }) => path)) };
}
