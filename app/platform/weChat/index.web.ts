/*
 * Answers the share calls through the browser's own share sheet. Links, images and cards with an
 * embedded picture go to `openShareSheet`, whose number is passed on to the answer callback; other
 * cards are refused at once with 2008. Opening a mini program does nothing.
 */
import { fromBase64 } from '@/core/http/base64';
import { type ShareAnswer, ShareResult, type UMShare, type Wechat } from './types';

export type { MiniProgramCard, ShareAnswer, ShareScene } from './types';
export { ShareResult } from './types';

/** WeChat isn't what was missing: the person closed the sheet, or the browser refused. */
const NOT_SHARED = 0;

/**
 * `gather` runs inside the try, so a picture that can't be turned into a file ends as 0, and
 * callers can chain `then` without a catch. Nothing is awaited before the sheet is asked for,
 * since browsers tie it to a recent tap.
 */
async function openShareSheet(gather: () => ShareData): Promise<number> {
  if (!navigator.share) return ShareResult.notInstalled;
  try {
    await navigator.share(gather());
    return ShareResult.shared;
  } catch (error) {
    if (!(error instanceof DOMException && error.name === 'AbortError')) {
      console.warn('The browser shared nothing', error);
    }
    return NOT_SHARED;
  }
}

const FIRST_BYTE_OF_PNG = 0x89;

function toFile(image: string): File {
  const bytes = new Uint8Array(fromBase64(image));
  // Whatever doesn't start like a PNG is labelled JPEG, even empty data.
  const kind = bytes[0] === FIRST_BYTE_OF_PNG ? 'png' : 'jpeg';
  return new File([bytes], `${Date.now()}.${kind}`, { type: `image/${kind}` });
}

/** A share sheet knows no mini programs. */
const refuseCard = (_card: unknown, answer: ShareAnswer) => answer(ShareResult.notInstalled);

/** The browser's share sheet stands in for WeChat, to which it leads on phones. */
export const UMShareModule: UMShare = {
  shareMiniProgram({ title, extra: { imagePath } }, answer) {
    // "data:image/png;base64,AAAA" gives "AAAA"; a plain path or none gives undefined, and the
    // card is refused.
    const image = imagePath?.split(';base64,')[1];
    if (image) openShareSheet(() => ({ title, files: [toFile(image)] })).then(answer);
    else refuseCard(undefined, answer);
  },
  shareSupplierMiniProgram: refuseCard,
  shareBatchSales: refuseCard,
  shareBatchStatements: refuseCard,
  shareWxMiniProgram: refuseCard,
  shareWxMiniProgramWithImg: refuseCard,
  share({ title, description, address }, answer) {
    openShareSheet(() => ({ title, text: description, url: address })).then(answer);
  },
  wxShareImage({ image }, answer) {
    openShareSheet(() => ({ files: [toFile(image)] })).then(answer);
  },
};

export const WechatModule: Wechat = {
  openCustomerService(_corporationId, address) {
    window.open(address, '_blank', 'noopener');
  },
  openMiniProgram: () => undefined,
};
