/*
 * Defines the redux state behind the home area: the chosen tab and the visibility of its bar, the
 * flags for red dots, and the home page's figures. The three reducers share no state. Each hands
 * back the very same object for an action it doesn't handle, so selectors see no change. A logout
 * resets only the tabs here, and deleting the configuration resets only the figures.
 */
import type { HomeFigures, TrendPoint } from '@/core/api/statisticsApi';
import { appActionTypes } from '@/login/appActionTypes';

// The bottom tab bar.

export const TABS = { HOME: 'home', DISCOVERY: 'discovery', PERSON: 'person' } as const;
export type TabKey = (typeof TABS)[keyof typeof TABS];

export const SWITCH_TAB = 'SWITCH_TAB';
export const SHOW_TAB = 'SHOW_TAB';
export const HIDDEN_TAB = 'HIDDEN_TAB';

export interface NavigationState {
  tab: TabKey;
  /** A screen hides the tab bar. */
  tabHidden: boolean;
}

/**
 * Showing or hiding the bar leaves the chosen tab alone, even when the action names one.
 */
export type NavigationAction =
  | { type: typeof SWITCH_TAB; tab: TabKey }
  | { type: typeof SHOW_TAB | typeof HIDDEN_TAB; tab?: TabKey }
  | { type: typeof appActionTypes.LOGGED_OUT };

const initialNavigationState: NavigationState = { tab: TABS.HOME, tabHidden: false };

export function navigationReducer(
  state: NavigationState = initialNavigationState,
  action: NavigationAction,
): NavigationState {
  switch (action.type) {
    case SWITCH_TAB:
      return { ...state, tab: action.tab };
    case SHOW_TAB:
      return { ...state, tabHidden: false };
    case HIDDEN_TAB:
      return { ...state, tabHidden: true };
    // The next login starts on the home tab with the bar visible, whatever screen was open before.
    case appActionTypes.LOGGED_OUT:
      return initialNavigationState;
    default:
      return state;
  }
}

// Red dots that show a new version's users where something is new.

export interface NoviceState {
  isNewVersionFirst?: boolean;
  /** The manage tab of the tab bar. */
  tabBar_manage?: boolean;
  manage_statement_center?: boolean;
  manage_shipper?: boolean;
  manage_daily_price?: boolean;
}

/**
 * Laid over the current flags by NOVICE_NEW_VERSION_FIRST. A key that is false here matters too:
 * it puts out a dot that was still lit.
 */
export const savedNoviceState = {
  isNewVersionFirst: true,
  tabBar_manage: true,
  manage_statement_center: false,
  manage_shipper: false,
  manage_daily_price: true,
} satisfies NoviceState;

export type NoviceAction =
  | { type: typeof appActionTypes.NOVICE_INITIAL; data: NoviceState }
  | { type: typeof appActionTypes.NOVICE_NEW_VERSION_FIRST }
  | { type: typeof appActionTypes.NOVICE_CLEAR_WITH_KEY; data: keyof NoviceState }
  | { type: typeof appActionTypes.NOVICE_CLEAR };

export function noviceReducer(state: NoviceState = {}, action: NoviceAction): NoviceState {
  switch (action.type) {
    // Flags that the data doesn't name keep their value.
    case appActionTypes.NOVICE_INITIAL:
      return { ...state, ...action.data };
    case appActionTypes.NOVICE_NEW_VERSION_FIRST:
      return { ...state, ...savedNoviceState };
    // Writes false instead of removing the key, and leaves the other flags as they are.
    case appActionTypes.NOVICE_CLEAR_WITH_KEY:
      return { ...state, [action.data]: false };
    case appActionTypes.NOVICE_CLEAR:
      return {};
    default:
      return state;
  }
}

// The figures of the home page.

export const homeActionTypes = {
  SALEAMOUNT_AND_SALERECEIPTAMOUNT: 'saleAmountAndSaleReceiptAmount',
  INCOME_TREND: 'incomeTrend',
  RESERVE_ORDER_COUNT: 'RESERVE_ORDER_COUNT',
} as const;

export interface HomeState {
  /** Nobody knows any until the first good answer. */
  figures?: HomeFigures;
  /**
   * Null until a trend has been stored, and again after the configuration is deleted.
   */
  trendData: TrendPoint[] | null;
  /** 1: face amounts, 2: credit amounts. */
  trendType: number;
  /**
   * Undefined means that no count has been stored yet, which differs from a count of 0.
   */
  reserveOrderCount?: number;
}

export type HomeAction =
  | { type: typeof homeActionTypes.SALEAMOUNT_AND_SALERECEIPTAMOUNT; data: HomeFigures }
  | { type: typeof homeActionTypes.INCOME_TREND; data: Pick<HomeState, 'trendData' | 'trendType'> }
  | { type: typeof appActionTypes.DELETE_CONFIG }
  | { type: typeof homeActionTypes.RESERVE_ORDER_COUNT; data: Pick<HomeState, 'reserveOrderCount'> };

export const initialHomeState: HomeState = { trendData: null, trendType: 1 };

export function homeReducer(state: HomeState = initialHomeState, action: HomeAction): HomeState {
  switch (action.type) {
    // Figures that a reply leaves out keep their earlier value, except the two totals. With a
    // stored profit of 120 and a reply that has none, the profit becomes 0.
    case homeActionTypes.SALEAMOUNT_AND_SALERECEIPTAMOUNT:
      return {
        ...state,
        figures: {
          ...state.figures,
          ...action.data,
          // A reply without them means none, not yesterday's.
          totalEarningsAmount: action.data.totalEarningsAmount ?? 0,
          totalProfitAmount: action.data.totalProfitAmount ?? 0,
        },
      };
    // Both carry their data under the state's own field names, so one merge serves them.
    case homeActionTypes.INCOME_TREND:
    case homeActionTypes.RESERVE_ORDER_COUNT:
      return { ...state, ...action.data };
    // Also takes trendType back to 1.
    case appActionTypes.DELETE_CONFIG:
      return { ...initialHomeState };
    default:
      return state;
  }
}
