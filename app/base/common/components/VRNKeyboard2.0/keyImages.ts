// Written by `npm run pictures` from scripts/pictures: change it there.
import type { ImageSourcePropType } from 'react-native';
import { isPad } from '@/platform/flags';

/**
 * The choice between pad and phone falls once, when the module loads. Each path is written out in
 * full because the React Native bundler resolves require while it builds and can't follow a path
 * put together at run time; both variants are therefore bundled. Entries without isPad show the
 * same picture on either device. Go by the entry's name, not the file's: for prestore and return
 * the file ending in _default is the pressed shade, while for sure or clean it is the resting
 * face. keyLists picks faces by these names, so a renamed or dropped entry that it uses fails the
 * type check there.
 */
const pictures = {
  digit: isPad ? require('./image/pad/bg_num_default.png') : require('./image/bg_num_default.png'),
  digitPressed: isPad
    ? require('./image/pad/bg_num_press_default.png')
    : require('./image/bg_num_press_default.png'),
  point: isPad ? require('./image/pad/img_dot_default.png') : require('./image/img_dot_default.png'),
  pointPressed: isPad
    ? require('./image/pad/img_dot_press_default.png')
    : require('./image/img_dot_press_default.png'),
  back: isPad ? require('./image/pad/img_back_default.png') : require('./image/img_back_default.png'),
  backPressed: isPad
    ? require('./image/pad/img_back_press_default.png')
    : require('./image/img_back_press_default.png'),
  disabled: isPad
    ? require('./image/pad/bg_disenable_default.png')
    : require('./image/bg_disenable_default.png'),
  disabledCommit: isPad
    ? require('./image/pad/bg_sure_disenable_default.png')
    : require('./image/bg_sure_disenable_default.png'),
  clean: isPad ? require('./image/pad/bg_clean_default.png') : require('./image/bg_clean_default.png'),
  cleanPressed: isPad
    ? require('./image/pad/bg_clean_press_default.png')
    : require('./image/bg_clean_press_default.png'),
  credit: isPad ? require('./image/pad/bg_credit_default.png') : require('./image/bg_credit_default.png'),
  creditPressed: isPad
    ? require('./image/pad/bg_credit_press_default.png')
    : require('./image/bg_credit_press_default.png'),
  next: isPad ? require('./image/pad/bg_next_default.png') : require('./image/bg_next_default.png'),
  nextPressed: isPad
    ? require('./image/pad/bg_next_press_default.png')
    : require('./image/bg_next_press_default.png'),
  sure: isPad ? require('./image/pad/bg_sure_default.png') : require('./image/bg_sure_default.png'),
  surePressed: isPad
    ? require('./image/pad/bg_sure_press_default.png')
    : require('./image/bg_sure_press_default.png'),
  nextBlue: require('./image/bg_next_blue_default.png'),
  nextBig: require('./image/bg_next_big_default.png'),
  nextBigPressed: require('./image/bg_next_big_press_default.png'),
  accumulation: require('./image/bg_accumulation_default.png'),
  prestore: require('./image/bg_prestore.png'),
  prestorePressed: require('./image/bg_prestore_default.png'),
  return: require('./image/bg_return.png'),
  returnPressed: require('./image/bg_return_default.png'),
};

/**
 * The faces of the number keyboard's keys. A "pressed" picture is a shade: it lies over the key's
 * face and lets face and label through.
 */
export const keyImages: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> = pictures;
