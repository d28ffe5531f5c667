import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';

/** What fees look like in either kind of list. */
export const feeStyles = StyleSheet.create({
  name: { ...f.hb3, flexShrink: 1, fontWeight: 'bold', color: color.text_main_color },
  amount: { ...f.hb3, fontWeight: 'bold', color: color.text_main_color },
  detail: { ...f.h2, ...bs.setMarginTop(12), color: color.text_subtitle },
});
