// Written by `npm run pictures` from scripts/pictures: change it there.
import type { ImageSourcePropType } from 'react-native';

/**
 * Each path is written out because the bundler resolves require calls while it builds, not at run
 * time. The keys are the names that callers of kitImages may use, whatever the file is called:
 * icon_search_emptyStatus draws img_empty_data_by_search.png. Renaming a key therefore breaks its
 * callers, while moving a file only changes its path.
 */
const pictures = {
  icon_open: require('./img/icon_open.png'),
  icon_close: require('./img/icon_close.png'),
  icon_close_black: require('@/base/common/components/VRNDialog/img/icon_close_black.png'),
  icon_message: require('@/business/message/img/icon_message.png'),
  icon_repay_message: require('@/business/message/img/icon_repay_message.png'),
  'online-pay': require('@/business/message/img/online-pay.png'),
  icon_nitice: require('@/business/message/img/icon_nitice.png'),
  icon_booking: require('@/business/message/img/icon_booking.png'),
  icon_sign: require('@/business/message/img/icon_sign.png'),
  icon_data: require('@/business/message/img/icon_data.png'),
  icon_notice_service: require('@/business/message/img/icon_notice_service.png'),
  icon_search_emptyStatus: require('./img/img_empty_data_by_search.png'),
};

/** Pictures that belong to single components. */
export const kitImages: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> = pictures;
