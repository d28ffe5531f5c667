import { useState } from 'react';
import { PageContainer } from '@/common/component/page/PageContainer';
import { addQuery, toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { membersOf, textOf } from '@/web/H5BridgeMessage';
import { HybridWebView } from '@/web/HybridWebView';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    StatementCenter: object;
  }
}

export function getReportsAddress(): string {
  const user = UserInfoManager.getInstance();
  const hasClasses =
    !user.getShouJiJiJianBanVersion() && checkPermission(Permission.PERMISSION_CLASSES_COUNT_ENTER);
  const query = {
    saleType: user.getStallSaleType(),
    hasClasses,
    businessHours: user.getBusinessHours(),
    onlineRepay: configManager.getOnlineRepay(),
  };
  return `${envBaseUrls.getStatisticsH5Host()}app-data-report?${toQuery(query)}`;
}

/** Finance pages count days as the stall does, and learn nothing of it otherwise. */
export function getReportUrl(routeName: string, url: string): string {
  if (routeName !== 'FinanceWeb' || url.includes('businessHours')) return url;
  const businessHours = UserInfoManager.getInstance().getBusinessHours();
  return addQuery(url, toQuery({ businessHours }));
}

/** The list of all reports. */
export function StatementCenter({ navigation }: ScreenProps<'StatementCenter'>) {
  const [uri] = useState(getReportsAddress);
  const openReport = (data: unknown) => {
    const { routeName, analyticKey, routeParams } = membersOf(data);
    const params = membersOf(routeParams);
    const route = textOf(routeName);
    umAnalyticOnEvent(textOf(analyticKey));
    navigatorTool
      .setProps({ navigation })
      .push(route, { ...params, url: getReportUrl(route, textOf(params.url)) });
  };
  return (
    <PageContainer title="报表中心" showBottomLine leftItem={{ layout: 'back' }}>
      <HybridWebView
        source={{ uri }}
        bounces={false}
        navigation={navigation}
        onMessage={(name, data) => name === 'itemClick' && openReport(data)}
      />
    </PageContainer>
  );
}
