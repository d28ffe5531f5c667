import type { PageProps } from './pageProps';

/** How the next change of the stack moves. */
export interface TransitionOptions {
  /** true slides vertically, a text names a transition style. */
  navMode?: boolean | string;
  navNoAnimation?: boolean;
}

/** What any page may be opened with, besides its own parameters. */
export interface CommonParams extends TransitionOptions {
  /** Style of every change that uncovers or opens this page, provided the change itself sets `navMode`. */
  transitionType?: string;
  /** Replaces the route's own title in usage analytics. */
  analyticTitle?: string;
}

/**
 * The parameters of each page. A screen enters its own beside itself, so that whoever opens it is checked:
 *
 *     declare module '../../core/navigation/RouteParams' {
 *       interface RouteParams {
 *         BuyerDetail: BuyerDetailParams;
 *       }
 *     }
 *
 * A route that isn't listed takes anything.
 */
export interface RouteParams {
  Login: object;
}

type Untyped = CommonParams & Record<string, unknown>;

/** The arguments behind a route's name; none are needed where every parameter is optional. */
export type OpeningOf<Name extends string> = Name extends keyof RouteParams
  ? object extends RouteParams[Name]
    ? [params?: RouteParams[Name] & CommonParams]
    : [params: RouteParams[Name] & CommonParams]
  : [params?: Untyped];

/** The properties of a screen that the navigation tool opens. */
export type ScreenProps<Name extends keyof RouteParams> = PageProps & {
  route: { params: RouteParams[Name] };
};
