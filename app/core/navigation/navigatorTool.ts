import { StackActions } from '@react-navigation/native';
import { type BackKeyHandler, onBackKey } from '@/platform/backKey';
import { routerConfig } from '../context/routerConfig';
import { executeOnceDecorator } from '../executeOnce';
import { addAnalyticsPage, entryOf, pageStack, pagesFrom, topPage } from './pageEntries';
import type { PageProps } from './pageProps';
import type { CommonParams, OpeningOf, TransitionOptions } from './RouteParams';
import { loginRoutes, type RouteData, type RouteName, routes } from './routes';

/** What the tool needs of the screen that calls it; every screen's own properties will do. */
export interface CallerProps {
  navigation: Pick<PageProps['navigation'], 'dispatch'>;
  route?: { params?: object };
}

/** A page that knows its place in the stack, to take others with it; any screen's own properties will do. */
export interface PlacedPage extends CallerProps {
  route: { key: string; params?: object };
}

/** These pages show hosted pages and enter themselves once they know the title. */
const webPageHosts: readonly string[] = ['SaleCountWeb', 'PublicWeb', 'FinanceWeb'];

const knownRoutes: Readonly<Record<string, RouteData>> = routes;

const backKeyHandlers = new Map<BackKeyHandler, () => void>();

/** Asks `handler` about each press of the back key until it is reset; true keeps the page. */
export function navConfigBlockSideslipBack(_owner: unknown, handler: BackKeyHandler): void {
  backKeyHandlers.get(handler)?.();
  backKeyHandlers.set(handler, onBackKey(handler));
}

export function navResetBlockSideslipBack(_owner: unknown, handler: BackKeyHandler): void {
  backKeyHandlers.get(handler)?.();
  backKeyHandlers.delete(handler);
}

function setTransition({ navMode = false, navNoAnimation = false }: TransitionOptions): void {
  routerConfig.navNoAnimation = navNoAnimation;
  routerConfig.navMode = navMode;
}

const top = () => pageStack().length - 1;

/** The lowest entry never counts here. */
const hasTitle = (title: string, index: number) => index > 0 && pageStack()[index]?.title === title;

const hasRoute = (route: string, index: number) => pageStack()[index]?.routeName === route;

/** Where in `pagesFrom` the nearest of these routes lies, below the page itself; -1 where none is open. */
const placeBelow = ({ route }: PlacedPage, routes: readonly string[]): number =>
  pagesFrom(route.key).findIndex(({ key, name }) => key !== route.key && routes.includes(name));

/** The one way from page to page. Callers set their own properties first: `setProps(props).push(...)`. */
class NavigatorTool {
  /** Who has asked last. */
  caller?: CallerProps;

  setProps(props: CallerProps): this {
    this.caller = props;
    return this;
  }

  push<Name extends RouteName | (string & {})>(route: Name, ...[params]: OpeningOf<Name>): void {
    this.open(route, params);
  }

  /** The guard is one for the whole app: two taps at once open one page, wherever they land. */
  @executeOnceDecorator(300)
  private open(route: string, params: CommonParams = {}): void {
    setTransition(params);
    const known = Object.hasOwn(knownRoutes, route) ? knownRoutes[route] : undefined;
    if (known) {
      const { analyticTitle } = known;
      const before = topPage();
      this.caller?.navigation.dispatch(StackActions.push(route, { analyticTitle, ...params }));
      const opened = topPage();
      // A stack that lacks the route has opened nothing.
      if (opened && opened.key !== before?.key && !webPageHosts.includes(route)) {
        addAnalyticsPage(analyticTitle, opened);
      }
    } else if (Object.hasOwn(loginRoutes, route)) {
      this.caller?.navigation.dispatch(StackActions.push(route, params));
    }
  }

  /**
   * Closes this page, wherever it lies: what was opened above it, such as a notification, stays on show. Once it has gone,
   * nothing happens.
   */
  close({ navigation }: CallerProps, options: TransitionOptions = {}): void {
    this.take(navigation, 1, options);
  }

  /** Closes this page and those below, up to and with the nearest one of that route: a form together with its picker. */
  closeThrough(page: PlacedPage, route: RouteName, options: TransitionOptions = {}): void {
    const index = pagesFrom(page.route.key).findIndex(({ name }) => name === route);
    this.take(page.navigation, index + 1, options);
  }

  /** Closes this page and those below, until one of these routes is reached, which stays. Without one, only this page. */
  goBackTo(page: PlacedPage, routes: readonly RouteName[], options: TransitionOptions = {}): void {
    this.take(page.navigation, placeBelow(page, routes), options);
  }

  /** Closes this page and those below, but for the one that was opened first from the tabs. */
  goBackToFirst(page: PlacedPage, options: TransitionOptions = {}): void {
    this.take(page.navigation, pagesFrom(page.route.key).length - 1, options);
  }

  /** Closes this page and all below it, down to the tabs. */
  goHome(page: PlacedPage, options: TransitionOptions = {}): void {
    this.take(page.navigation, pagesFrom(page.route.key).length, options);
  }

  /** For hosted pages, which know no names: closes this page and those right below it, so many in all. */
  closeSeveral({ navigation }: CallerProps, count: number): void {
    this.take(navigation, count, {});
  }

  /** Takes so many pages away, from the one that asks downwards, and that one in any case. */
  private take(navigation: CallerProps['navigation'], count: number, options: TransitionOptions): void {
    const before = { ...routerConfig };
    const shown = topPage();
    setTransition(options);
    navigation.dispatch(StackActions.pop(Math.max(count, 1)));
    // Nothing moves below another page, and the next change is another one's.
    if (shown && topPage()?.key === shown.key) Object.assign(routerConfig, before);
  }

  isBelow(page: PlacedPage, route: RouteName): boolean {
    return placeBelow(page, [route]) >= 0;
  }

  /** A copy; the caller names the fields that its page is opened with. */
  getParams<Params extends object = Record<string, unknown>>(): Partial<Params> {
    return { ...this.caller?.route?.params };
  }

  /** Takes the refresh mark of the page on top; false when there was none. */
  currentPageRefreshBlock(callback?: (extra: unknown) => void): boolean {
    const entry = entryOf(topPage());
    if (!entry?.refresh) return false;
    callback?.(entry.extra);
    entry.refresh = false;
    delete entry.extra;
    return true;
  }

  /**
   * For hosted pages, which know others by the names of their routes alone: every open page of the route gets the mark when
   * it is next shown. Nothing checks what they tell.
   */
  setPageNeedRefreshWithRouteName(route: string, mark?: unknown): void {
    for (const entry of pageStack()) {
      if (entry.routeName === route) Object.assign(entry, { refresh: true, extra: mark });
    }
  }

  currentNavPageCount = () => pageStack().length;
  currentTitle = () => pageStack()[top()]?.title ?? '';

  currentPageIsEqualTo = (title: string, index = -1) => hasTitle(title, index === -1 ? top() : index);
  currentPageRouteNameIsEqualTo = (route: string, index = -1) =>
    hasRoute(route, index === -1 ? top() : index);

  currentPageIsSearch = () => hasTitle(routes.SearchController.analyticTitle, top());
  lastPageIsSearch = () => hasTitle(routes.SearchController.analyticTitle, top() - 1);
  currentPageIsSearchWithIndex = (index: number) => hasTitle(routes.SearchController.analyticTitle, index);
  currentPageIsBuyerDetail = () => hasTitle(routes.BuyerDetail.analyticTitle, top());
  lastPageIsBuyerDetail = () => hasTitle(routes.BuyerDetail.analyticTitle, top() - 1);
  currentPageIsCreditList = () => hasTitle(routes.CreditList.analyticTitle, top());
  currentPageIsCreditImport = () => hasTitle(routes.CreditImportFormPage.analyticTitle, top());
  currentPageIsGathering = () => hasTitle(routes.Gathering.analyticTitle, top());
  lastPageIsCashHome = () => hasRoute('CashHome', top() - 1);
  lastPageIsShopCar = () => hasRoute('ShopCar', top() - 1);

  getPageRouteName = (back = 0): string | false => pageStack()[top() - back]?.routeName ?? false;

  /** Position of the highest page of that route, counted from the bottom; -1 when none is open. */
  pageRouteNameIndex = (route: string) => pageStack().findLastIndex((entry) => entry.routeName === route);
}

export const navigatorTool = new NavigatorTool();
