import { navigatorTool } from '@/core/navigation/navigatorTool';

/** Has every open page of the route refresh itself when it is next shown; false when none is open. */
export function setPageRouterRefreshToken(route: string, mark: unknown = {}): boolean {
  if (navigatorTool.pageRouteNameIndex(route) === -1) return false;
  navigatorTool.setPageNeedRefreshWithRouteName(route, mark);
  return true;
}
