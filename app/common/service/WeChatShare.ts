import { Toast } from '@/base/common/components/VRNToast/Toast';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { wxServiceUrl as serviceLinks } from '@/core/constants';
import type { Operand } from '@/core/num';
import { settings } from '@/core/settings';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { deviceEvents } from '@/platform/deviceEvents';
import { isAndroid } from '@/platform/flags';
import { vrnEnv } from '@/platform/vrnEnv';
import {
  type MiniProgramCard,
  type ShareAnswer,
  ShareResult,
  type ShareScene,
  UMShareModule,
  WechatModule,
} from '@/platform/weChat';

const CHAT: ShareScene = 2;
const MOMENTS: ShareScene = 3;

const thumbnail = `${settings.shareThumbnailHost}share/logo2.png`;

export interface BuyerBillShareInfo {
  buyerUid: number;
  buyerName: string;
  stallName: string;
  stallId: number;
  orderNoList?: readonly (string | number)[];
  /** File of a picture of the bill. */
  imagePath?: string;
}

export interface SignatureRequest {
  buyerUid: number;
  stallId: number;
  personId?: number;
  buyerName?: string;
  stallName?: string;
  amount?: Operand;
  count?: Operand;
  imagePath?: string;
}

/** A page of the suppliers' mini program; `url` is its query. */
export interface SupplierPage {
  title: string;
  path: string;
  url: string;
}

export interface BatchShare {
  miniProgram_path: string;
  title?: string;
  content?: string;
  /** The query without its "?". */
  params: string;
}

export function checkHaveWeChat(): Promise<boolean> {
  return new Promise((resolve) => {
    vrnEnv.isWXAppInstalled((reply) => {
      try {
        resolve(JSON.parse(reply).success === true);
      } catch (error) {
        console.warn('Unknown whether WeChat is there', error);
        resolve(false);
      }
    });
  });
}

const sayNotInstalled = () => Toast.show('未安装微信');

/** iOS hides what needs another app that isn't there, so it says nothing. */
export function showNoWeChatMsg(): void {
  if (isAndroid) sayNotInstalled();
}

const tellMissing: ShareAnswer = (code) => {
  if (code === ShareResult.notInstalled) sayNotInstalled();
};

/** Whether WeChat is there; if it isn't, the person has been told. */
async function requireWeChat(): Promise<boolean> {
  const isThere = await checkHaveWeChat();
  if (!isThere) showNoWeChatMsg();
  return isThere;
}

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** A bill was shared: the buyer's, or those of many. */
    WX_SHARE: { buyerId: number } | undefined;
  }
}

/** The credit list marks the buyer as shared, or reloads when none is named. */
const announceShare = (shared?: { buyerId: number }) => deviceEvents.emit('WX_SHARE', shared);

/**
 * Shares a buyer's bill: the whole of it with `type` 1, otherwise the orders that `info` names. True once it was handed
 * over.
 */
export async function shareBuyerBill(
  info: BuyerBillShareInfo,
  type?: number,
  single?: boolean,
): Promise<boolean> {
  if (!(await requireWeChat())) return false;
  umAnalyticOnEvent('weChatShareButton');
  serviceAnalytics(analyticEvent.CustomShare);
  const isWhole = type === 1;
  const { buyerUid, stallId, buyerName, stallName, orderNoList = [] } = info;
  const query = [
    ...(single ? ['single=1'] : []),
    ...(isWhole ? [] : [`orderNoList=${orderNoList.join(',')}`]),
    `buyerUid=${buyerUid}`,
    `stallId=${stallId}`,
  ];
  const card = {
    title: `${buyerName}的账单-${stallName}`,
    description: '轻松对账，清晰无纠纷',
    thumbnail,
    page: isWhole ? 'pages/bill/index' : '/pages/bill/credit',
    query: `?${query.join('&')}`,
    extra: info,
  };
  let isRefused = false;
  UMShareModule.shareMiniProgram(card, (code) => {
    isRefused = code === ShareResult.notInstalled;
    tellMissing(code);
  });
  // Browsers know no mini programs: a card without a picture is refused at once.
  if (isRefused) return false;
  announceShare({ buyerId: buyerUid });
  return true;
}

/** Asks a buyer to sign a bill. */
export async function shareToSignature(request: SignatureRequest): Promise<void> {
  if (!(await requireWeChat())) return;
  serviceAnalytics(analyticEvent.SignShare);
  const { buyerUid, stallId, personId } = request;
  const signer = personId ? `&personId=${personId}` : '';
  const card = {
    title: '您有一笔账单需要确认签字',
    description: '',
    thumbnail,
    page: 'pages/billSignature/bill/index',
    query: `?buyerUid=${buyerUid}&stallId=${stallId}${signer}`,
    extra: request,
  };
  UMShareModule.shareMiniProgram(card, tellMissing);
  announceShare({ buyerId: buyerUid });
}

/** Leaves it to the caller to ask for WeChat. */
export async function shareSupplierMiniProgramData({
  title,
  content,
  url,
  img,
  extra,
  path,
}: SupplierPage & { content: string; img: string; extra: object }): Promise<void> {
  const card = { title, description: content, thumbnail: img, page: path, query: url, extra };
  UMShareModule.shareSupplierMiniProgram(card, tellMissing);
  announceShare();
}

async function shareSupplier(page: SupplierPage, content: string): Promise<void> {
  if (!(await requireWeChat())) return;
  umAnalyticOnEvent('weChatShareSupplier');
  const { title, path, url } = page;
  await shareSupplierMiniProgramData({ title, path, url, content, img: thumbnail, extra: page });
}

export const shareDMSupplier = (page: SupplierPage): Promise<void> => shareSupplier(page, '');

export const shareZYSupplier = (page: SupplierPage & { content: string }): Promise<void> =>
  shareSupplier(page, page.content);

async function shareBatch(
  share: (card: MiniProgramCard, answer: ShareAnswer) => void,
  { miniProgram_path, title = '', content = '', params }: BatchShare,
): Promise<void> {
  if (await requireWeChat()) {
    umAnalyticOnEvent('weChatShareSupplier');
    const page = { page: miniProgram_path, query: `?${params}` };
    share({ title, description: content, thumbnail, ...page, extra: {} }, tellMissing);
  }
  announceShare();
}

export const shareBatchSales = (batch: BatchShare): Promise<void> =>
  shareBatch(UMShareModule.shareBatchSales, batch);

export const shareBatchStatements = (batch: BatchShare): Promise<void> =>
  shareBatch(UMShareModule.shareBatchStatements, batch);

/** A link that has a query tells the page, too, what it was shared as. */
export async function wxShare(title: string, content: string, url = '', scene?: number): Promise<void> {
  const told = `&title=${encodeURI(title)}&content=${encodeURI(content)}`;
  const address = url.includes('?') ? url + told : url;
  if (!(await requireWeChat())) return;
  const shared = { title, description: content, thumbnail, address };
  UMShareModule.share({ ...shared, scene: scene === MOMENTS ? MOMENTS : CHAT }, tellMissing);
}

export async function shareWxMiniProgram(originId: string, title: string, path: string): Promise<void> {
  if (await requireWeChat()) UMShareModule.shareWxMiniProgram({ originId, title, page: path }, tellMissing);
}

/** `image` is Base64 text. */
export async function shareWxMiniProgramWithImg(
  originId: string,
  title: string,
  path: string,
  image: string,
  callback: ShareAnswer = tellMissing,
): Promise<void> {
  if (!(await requireWeChat())) return;
  UMShareModule.shareWxMiniProgramWithImg({ originId, title, page: path, image }, callback);
}

/** Shares a picture, Base64 text; true once it was handed over. */
export async function wxShareImage4Circle(
  scene: ShareScene,
  image: string,
  callback: ShareAnswer = tellMissing,
): Promise<boolean> {
  if (!(await requireWeChat())) return false;
  UMShareModule.wxShareImage({ scene, image }, callback);
  return true;
}

/** Customer service in WeCom, or the chat that a hosted page names. */
export async function openWechat({ wxServiceUrl }: { wxServiceUrl: string }): Promise<void> {
  if (await requireWeChat()) WechatModule.openCustomerService(settings.weComCorporationId, wxServiceUrl);
}

export const openWechatService = (): Promise<void> => openWechat({ wxServiceUrl: serviceLinks.AFTER_SALE });
