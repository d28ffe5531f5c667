/*
 * Hands cards, links and images to the app's native WeChat modules. Each share method unpacks its
 * record into positional arguments; the helper `share` appends the answer callback and calls the
 * native method of the same name. Nothing is returned or awaited, so the outcome comes through
 * that callback alone. The two calls of `WechatModule` take no callback and report nothing, even
 * when there is no module to call.
 */
import { isiOS } from '../flags';
import { nativeModule } from '../nativeModule';
import { type MiniProgramCard, ShareResult, type ShareScene, type UMShare, type Wechat } from './types';

export type { MiniProgramCard, ShareAnswer, ShareScene } from './types';
export { ShareResult } from './types';

type NativeAnswer = (code: number, message?: string) => void;
type NativeCard = (...card: [...unknown[], NativeAnswer]) => void;

/** Cards go to a chat. */
const CHAT: ShareScene = 2;

type NativeShare = Record<keyof UMShare, NativeCard>;

/** The module takes what is shared in the order of its own; without it there is no WeChat. */
function share(name: keyof UMShare, shared: readonly unknown[], answer: NativeAnswer): void {
  const module = nativeModule<NativeShare>('UMShareModule');
  // A module that lacks just this method is treated like no module at all, so the caller still
  // gets an answer, 2008.
  if (module?.[name]) module[name](...shared, answer);
  else answer(ShareResult.notInstalled);
}

/**
 * The title comes near the end, not first. The compiler wouldn't notice two swapped texts, as
 * `NativeCard` takes unknown values.
 */
const inOrder = ({ title, description, thumbnail, page, query }: MiniProgramCard) =>
  [description, thumbnail, page, query, title, CHAT] as const;

/** Android's module takes no record for these. */
const withExtraOniOS = (card: MiniProgramCard) => (isiOS ? [...inOrder(card), card.extra] : inOrder(card));

export const UMShareModule: UMShare = {
  shareMiniProgram(card, answer) {
    // Here `extra` goes along whatever the platform, as the seventh value before the callback.
    share('shareMiniProgram', [...inOrder(card), card.extra], answer);
  },
  shareSupplierMiniProgram(card, answer) {
    share('shareSupplierMiniProgram', withExtraOniOS(card), answer);
  },
  shareBatchSales(card, answer) {
    share('shareBatchSales', withExtraOniOS(card), answer);
  },
  shareBatchStatements(card, answer) {
    share('shareBatchStatements', withExtraOniOS(card), answer);
  },
  share({ title, description, thumbnail, address, scene }, answer) {
    share('share', [description, thumbnail, address, title, scene], answer);
  },
  shareWxMiniProgram({ originId, title, page }, answer) {
    share('shareWxMiniProgram', [originId, title, page], answer);
  },
  shareWxMiniProgramWithImg({ originId, title, page, image }, answer) {
    share('shareWxMiniProgramWithImg', [originId, title, page, image], answer);
  },
  wxShareImage({ scene, image }, answer) {
    share('wxShareImage', [scene, image], answer);
  },
};

const wechat = () => nativeModule<Wechat>('WechatModule');

export const WechatModule: Wechat = {
  openCustomerService(corporationId, address) {
    wechat()?.openCustomerService?.(corporationId, address);
  },
  openMiniProgram(originId, page) {
    wechat()?.openMiniProgram?.(originId, page);
  },
};
