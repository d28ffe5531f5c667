import { appContext } from '../context/appContext';
import type { NetWorkErrorAction } from '../store/netWorkError';

/** Shows in the bar of the pages how the connection is. */
export function reportNetState(type: NetWorkErrorAction['type']): void {
  const { dispatch } = appContext;
  // There is no store before the app container has mounted.
  if (typeof dispatch === 'function') dispatch({ type });
}
