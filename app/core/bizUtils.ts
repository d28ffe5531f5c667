import { goBuyerDetail } from '../common/service/goBuyerDetail';
import { setPageRouterRefreshToken } from '../common/service/setPageRouterRefreshToken';
import { code } from './code';
import { num } from './num';
import * as order from './orderDisplay';
import { timeFormat } from './timeFormat';

/** For screens only: lower modules import the single files, or they would end up importing themselves. */
export const bizUtils = {
  code,
  timer: timeFormat,
  order,
  num,
  navigatePageUtil: { goBuyerDetail, setPageRouterRefreshToken },
};
