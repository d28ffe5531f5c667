import { toSVG } from 'bwip-js/browser';
import type { CodeRow } from './Paper';

const kinds = { qrCode: 'qrcode', barCode: 'code128' } as const;

/** The code as a picture of black shapes, as large as its `viewBox` says; nothing if the code can't hold the content. */
export function drawCode({ code, content }: CodeRow): SVGSVGElement | undefined {
  try {
    const picture = toSVG({ bcid: kinds[code], text: content, scale: 1 });
    const { documentElement } = new DOMParser().parseFromString(picture, 'image/svg+xml');
    return documentElement as unknown as SVGSVGElement;
  } catch (error) {
    console.warn(`The ${code} was not printed`, error);
    return undefined;
  }
}
