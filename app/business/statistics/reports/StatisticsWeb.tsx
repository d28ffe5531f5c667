import { useRef, useState } from 'react';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { isAllBasicVersion } from '@/core/constants';
import { executeOnce } from '@/core/executeOnce';
import { toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { membersOf, ownMember, textOf } from '@/web/H5BridgeMessage';
import { type H5PageCall, HybridWebView } from '@/web/HybridWebView';
import { darkConfig } from '@/web/publicWeb/headerPresets';
import { openedPeriod, type SharedPeriod } from './sharedPeriod';
import { shareStatistics } from './shareStatistics';

interface StatisticsWebParams {
  /** The period that the page opens with: "day" or "month". */
  time?: string;
  /** The tab that it opens with. */
  tab?: string;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    StatisticsWeb: StatisticsWebParams;
  }
}

export function getStatisticsAddress({ time, tab }: StatisticsWebParams): string {
  const user = UserInfoManager.getInstance();
  const title = configManager.getChargeOrderFreeName().chargeOrderFeeTitle;
  const businessHours = user.getBusinessHours();
  const query = {
    saleType: user.getStallSaleType(),
    newUser: isAllBasicVersion(),
    chargeOrderFeeTitle: title,
    selectTime: time || undefined,
    tab: tab || undefined,
    businessHours: businessHours || undefined,
    onlineRepayFlag: configManager.getOnlineRepay() || undefined,
    openType: 'app',
  };
  return `${envBaseUrls.getStatisticsH5Host()}app-sale-statistic?${toQuery(query)}`;
}

/** Pages give numbers as texts, too. */
const readPeriod = (data: unknown): SharedPeriod => {
  const { startDate, endDate } = membersOf(data);
  const read = (time: unknown) => Number(textOf(time)) || undefined;
  return { startDate: read(startDate), endDate: read(endDate) };
};

/** What the stall has sold, taken in and spent in a day or a month. */
export function StatisticsWeb({ navigation, route }: ScreenProps<'StatisticsWeb'>) {
  const params = route.params ?? {};
  const [uri] = useState(() => getStatisticsAddress(params));
  const page = useRef<H5PageCall>(null);
  /** What the page shows; it tells whenever that changes. */
  const shown = useRef<SharedPeriod>(undefined);
  const { send } = useSending();

  const share = () => {
    umAnalyticOnEvent('business_performance_to_share');
    const period = shown.current ?? openedPeriod(params.time);
    if (period) void send(() => shareStatistics(period));
  };

  const [answers] = useState(() => {
    const tool = () => navigatorTool.setProps({ navigation });
    return {
      goPage: executeOnce((data: unknown) => {
        const { path, title } = membersOf(data);
        tool().push('PublicWeb', { title: textOf(title), url: textOf(path) });
      }),
      setData(data: unknown) {
        shown.current = readPeriod(data);
      },
      goRepayRecord: (data: unknown) => tool().push('RepayRecord', { type: 'statistic', ...membersOf(data) }),
      goFinancePage(data: unknown) {
        const { routeName, routeParams, title, data: content } = membersOf(data);
        const url = textOf(membersOf(routeParams).url);
        tool().push(textOf(routeName), { title: textOf(title), url, data: content });
      },
    };
  });

  return (
    <PageContainer
      title="经营总表"
      colors={darkConfig.colors}
      headerTitleColor={darkConfig.headerTitleColor}
      ItemsColor={darkConfig.ItemsColor}
      statusBarStyle={darkConfig.statusbarStyle}
      leftItem={{ layout: 'back', icon: darkConfig.leftIcon }}
      rightItem={{ layout: 'icon', title: '分享', icon: img.share_icon_white, onPress: share }}
    >
      <HybridWebView
        ref={page}
        source={{ uri }}
        bounces={false}
        navigation={navigation}
        onMessage={(name, data) => ownMember<(data: unknown) => void>(answers, name)?.(data)}
      />
    </PageContainer>
  );
}
