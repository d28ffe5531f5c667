import type { PageProps } from './pageProps';
import type { RouteName } from './routes';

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
 *     declare module '@/core/navigation/RouteParams' {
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

type ParamsOf<Name extends string> = CommonParams &
  (Name extends keyof RouteParams ? RouteParams[Name] : Record<string, unknown>);

/** Those of the routes that can't be opened without parameters. */
type Demanding<Name extends string> = Name extends keyof RouteParams
  ? object extends RouteParams[Name]
    ? never
    : Name
  : never;

/** The arguments behind a route's name, or one of several; none are needed where every parameter is optional. */
export type OpeningOf<Name extends string> = [string] extends [Name]
  ? // Any route at all: what all of them take together is too much for the compiler.
    [params?: object]
  : [Demanding<Name>] extends [never]
    ? [params?: ParamsOf<Name>]
    : [params: ParamsOf<Name>];

/** Routes that open without parameters. */
export type PlainRoute = { [Name in RouteName]: [Demanding<Name>] extends [never] ? Name : never }[RouteName];

/** The properties of a screen that the navigation tool opens. */
export type ScreenProps<Name extends keyof RouteParams> = PageProps & {
  route: { params: RouteParams[Name] };
};
