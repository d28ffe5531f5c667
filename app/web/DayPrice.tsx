import { useRef, useState } from 'react';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { PageContainer } from '../common/component/page/PageContainer';
import { img } from '../common/resources/images';
import { shareWxMiniProgram } from '../common/service/WeChatShare';
import { envBaseUrls } from '../core/http/envBaseUrls';
import type { PageProps } from '../core/navigation/pageProps';
import { settings } from '../core/settings';
import { UserInfoManager } from '../login/UserInfoManager';
import { membersOf, textOf } from './H5BridgeMessage';
import { type H5PageCall, HybridWebView } from './HybridWebView';

const TITLE = '每日菜价';

function sharePrices(data: unknown): void {
  const { path, title } = membersOf(data);
  const ownTitle = `${UserInfoManager.getInstance().getShortStallName()}邀您关注每日菜价`;
  void shareWxMiniProgram(settings.miniProgramIds.dailyPrice, textOf(title) || ownTitle, textOf(path));
}

/** The market's prices of the day. The page has the whole screen and draws its own way back. */
export function DayPrice({ navigation }: PageProps) {
  const page = useRef<H5PageCall>(null);
  const [uri] = useState(() => `${envBaseUrls.getStatisticsH5Host()}app-daily-price?openType=app`);
  // Until the page is there, and once it has led to a foreign one, the screen itself must offer a way back.
  const [hasOwnPage, setHasOwnPage] = useState(false);

  const answerBackKey = () => {
    if (hasOwnPage) page.current?.runFunc('goBack');
    return hasOwnPage;
  };

  return (
    <PageContainer
      title={TITLE}
      hideHeader={hasOwnPage}
      showBottomLine={!hasOwnPage}
      leftItem={{
        layout: 'back',
        icon: img.navBackGreen,
        onPress: () => navigatorTool.close({ navigation }),
      }}
      blockSideslipBack={answerBackKey}
    >
      <HybridWebView
        ref={page}
        source={{ uri }}
        bounces={false}
        followsBooks={false}
        navigation={navigation}
        onOwnPage={setHasOwnPage}
        onMessage={(name, data) => {
          if (name === 'wxShare4DailyPrice') sharePrices(data);
        }}
      />
    </PageContainer>
  );
}
