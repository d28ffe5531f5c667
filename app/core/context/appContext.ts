import type { Dispatch } from 'redux';
import type { Operand } from '../num';
import { settings } from '../settings';
import { type AppBaseConfigInfo, appBaseConfigInfo } from './appBaseConfigInfo';
import { type RouterConfig, routerConfig } from './routerConfig';

/** The stall record of the backend: what receipts, links, settings and hosted pages read of it. */
export interface StallInfo {
  /** The edition. */
  type?: Operand;
  stallName?: string | null;
  address?: string | null;
  stallPhone?: string | null;
  businessType?: Operand;
  /** Set once the stall is certified. */
  auth?: boolean | Operand;
}

export interface AppContext {
  appBaseConfigInfo: AppBaseConfigInfo;
  routerConfig: RouterConfig;
  /** Lets plain modules dispatch. Empty until the container has mounted: test that it is a function. */
  dispatch: Dispatch | '';
  /** The one field that a logout empties. */
  accessToken: string;
  personId: string | number;
  stallId: string | number;
  /** Edition of the stall, a `STALL_TYPE` code. */
  type: number;
  stallInfo: StallInfo;
}

/** Shared by the whole process and never announced: who needs a current value reads it when it is needed. */
export const appContext: AppContext = {
  appBaseConfigInfo,
  routerConfig,
  dispatch: '',
  accessToken: '',
  personId: '',
  stallId: '',
  type: 1,
  stallInfo: {},
};

export const setAccessToken = (token: string, personId: string | number, stallId: string | number): void => {
  Object.assign(appContext, { accessToken: token, personId, stallId });
};

export const getAccessToken = (): string => appContext.accessToken;

export const kf_phone = settings.customerServicePhone;

export default appContext;
