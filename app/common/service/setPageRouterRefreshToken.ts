import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { MarkOf } from '@/core/navigation/RefreshMarks';
import type { RouteName } from '@/core/navigation/routes';

/** Has every open page of the route refresh itself when it is next shown; false when none is open. */
export function setPageRouterRefreshToken<Name extends RouteName>(route: Name, mark?: MarkOf<Name>): boolean {
  if (navigatorTool.pageRouteNameIndex(route) === -1) return false;
  navigatorTool.markByName(route, mark === undefined ? {} : mark);
  return true;
}
