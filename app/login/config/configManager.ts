/*
 * Creates the one `StallConfig` that all importers share, and adds small lookups for display: a
 * pay method's description from the loaded configuration, a text color and a pack kind's badge.
 */
import type { ImageSourcePropType } from 'react-native';
import { img } from '@/common/resources/images';
import { color } from '@/common/style/color';
import { isSameKey, type Key } from './roleGroup';
import { StallConfig } from './StallConfig';

export type { StallConfig };

export const configManager = new StallConfig();
export default configManager;

export function getPayDescWithPayMethod(payMethod: Key | null | undefined): string {
  // Compared as texts, so '2' finds method 2; null or an unlisted code ends in 其他.
  const method = configManager
    .getPayMethodConfigList()
    .find((config) => isSameKey(config.payMethod, payMethod));
  return method?.description ?? '其他';
}

/** Status 6 is disabled. */
export const getTextColorByStatus6 = (
  status: unknown,
  normalColor: string = color.text_main_title,
  disabledColor: string = color.text_disable_title,
): string => (status === 6 ? disabledColor : normalColor);

/** The badge of a pack kind. */
export function getImgWithGoodsKindType(packKind?: Key | null): ImageSourcePropType {
  // A missing kind becomes NaN and gets the first badge.
  switch (Number(packKind)) {
    case 2:
      return img.goodsKindType2;
    case 3:
      return img.goodsKindType3;
    default:
      return img.goodsKindType1;
  }
}
