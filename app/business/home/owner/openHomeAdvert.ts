/*
 * Opens the target of an advert, which is either a web page or a WeChat mini program, as jumpType
 * says. The tap is reported first, even if nothing opens afterwards. Since the steps before
 * opening take time, isStillWanted is asked right before the person would be led away.
 */
import { checkHaveWeChat } from '@/common/service/WeChatShare';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import { addQuery, toQuery } from '@/core/http/addressQuery';
import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { businessRequests } from '@/login/accountActions';
import type { AdvertEntry } from '@/login/state';
import { WechatModule } from '@/platform/weChat';
import type { HomeBodyProps } from '../parts/HomeBodyProps';

const FIRST_PAGE = 'pages/index/index';

async function getTitle({ name, extend }: AdvertEntry): Promise<string> {
  // The name of the linked business is preferred; if there is no id or the reply has no name, the
  // advert's own name is used, then an empty title.
  const item = extend?.id ? await businessRequests.getBusinessDetail(extend.id) : undefined;
  return (item?.code === 200 && item.data?.name) || name || '';
}

/** Leads to what the advert is for; nowhere when the person has gone on meanwhile. */
export async function openHomeAdvert(
  advert: AdvertEntry,
  host: HomeBodyProps,
  isStillWanted: () => boolean,
): Promise<void> {
  const { jumpType, pageUrl, path, wxOriginId } = advert.extend ?? {};
  const hasWeChat = await checkHaveWeChat();
  // Not awaited, so reporting doesn't hold up the opening.
  void reportLog(analyticEvent.ADVERTISE, { id: advert.id, position: '首页' });
  if (jumpType === 'h5' && pageUrl) {
    const title = await getTitle(advert);
    // Asked after the title has come, as the person may have switched tabs during that request.
    if (!isStillWanted()) return;
    // The advert's data travels in the address: 'app-a?b=1' with id 7 becomes
    // 'app-a?b=1&position=首页&jumpType=h5&pageUrl=app-a%3Fb%3D1&id=7'.
    const url = addQuery(pageUrl, `position=首页&${toQuery(getRemovedEmptyKey({ ...advert.extend }))}`);
    navigatorTool.setProps(host).push('PublicWeb', { title, url, rightItem: { type: pageUrl } });
  }
  if (jumpType === 'mini' && wxOriginId && hasWeChat && isStillWanted()) {
    WechatModule.openMiniProgram(wxOriginId, path || FIRST_PAGE);
  }
}
