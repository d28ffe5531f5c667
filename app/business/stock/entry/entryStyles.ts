import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** What both forms for goods that come in look like. */
export const entryStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  remark: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
});
