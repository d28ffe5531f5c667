import type { ShowResult } from '@/common/component/business/share/PicShareParams';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';

/** The feedback on a sale that this page has started. It leads to the order. */
export const showSaleResult =
  (page: CallerProps): ShowResult =>
  (type, params) =>
    showToastOrPicShare(type, params, () => {
      const { orderNo } = params;
      if (!orderNo || navigatorTool.currentPageRouteNameIsEqualTo('OrderDetail')) return;
      navigatorTool.setProps(page).push('OrderDetail', { p: orderNo, tag: 'cashHome' });
    });
