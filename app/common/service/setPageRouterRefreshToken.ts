import { navigatorTool } from '../../core/navigation/navigatorTool';

/** Has every open page of the route refresh itself when it is next shown; false when none is open. */
export function setPageRouterRefreshToken(route: string, extra: unknown = {}): boolean {
  if (navigatorTool.pageRouteNameIndex(route) === -1) return false;
  navigatorTool.setPageNeedRefreshWithRouteName(route, extra);
  return true;
}
