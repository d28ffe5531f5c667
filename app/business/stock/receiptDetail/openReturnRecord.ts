import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { PurchaseReturnRecord } from '../models';

export const openReturnRecord = (navigation: PageNavigation, { id }: PurchaseReturnRecord): void =>
  navigatorTool.setProps({ navigation }).push('PublicWeb', {
    title: '退货详情',
    url: `app-return-stock-product-detail?id=${encodeURIComponent(id)}`,
    headerConfig: { showBottomLine: false },
  });
