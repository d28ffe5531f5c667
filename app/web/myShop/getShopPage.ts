/*
 * Turns the parameters of the shop screen into a title, an address and a header look. Each known
 * `from` has its own page on the statistics host; undefined makes `MyShop` show a toast and close.
 */
import { img } from '@/common/resources/images';
import { color } from '@/common/style/color';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { UserInfoManager } from '@/login/UserInfoManager';
import { darkConfig, type HeaderConfig } from '../publicWeb/headerPresets';
import type { MyShopParams } from './MyShop';

interface ShopPage {
  title: string;
  uri: string;
  header: HeaderConfig;
  /** Other screens change what it shows. */
  changesElsewhere: boolean;
}

const shopHeader: HeaderConfig = { ...darkConfig, colors: ['#4B4E69', '#2F3146'] };
const plainHeader: HeaderConfig = {
  headerTitleColor: color.text_main_title,
  ItemsColor: color.text_green,
  leftIcon: img.navBackGreen,
};

/** Nothing for parameters that name no page, and without a stall. The web view tells the page which stall it is. */
export function getShopPage({ from, orderNo }: MyShopParams): ShopPage | undefined {
  const user = UserInfoManager.getInstance();
  // The share card in `shopMessages` is built from both the stall's name and its id.
  if (!user.getStallId() || !user.getStallName()) return undefined;
  const host = envBaseUrls.getStatisticsH5Host();
  // A text such as '2' finds its case as well, while a missing value becomes NaN and ends in the
  // default.
  switch (Number(from)) {
    case 1:
      return {
        title: '我的小店',
        uri: `${host}app-small-shop?action=myshop`,
        header: shopHeader,
        changesElsewhere: true,
      };
    case 2:
      // The number is encoded because an "&" would otherwise start a new parameter: 'XD&1' goes
      // out as `XD%261`.
      return orderNo
        ? {
            title: '小店订单详情',
            uri: `${host}app-small-shop-order?action=pushMsg&orderNo=${encodeURIComponent(orderNo)}`,
            header: plainHeader,
            changesElsewhere: true,
          }
        : undefined;
    case 3:
      return {
        title: '小店访问记录',
        uri: `${host}app-small-shop-visit?action=visit`,
        header: plainHeader,
        changesElsewhere: false,
      };
    default:
      return undefined;
  }
}
