import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';

/** What the pages of stock-ins are made of: white sections with bold headings. */
export const detailStyles = StyleSheet.create({
  section: {
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(28),
    backgroundColor: color.background_white_common,
  },
  heading: { ...f.hb3, fontWeight: 'bold', color: color.text_main_color },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    ...bs.setHeight(104),
  },
  totalAmount: { color: color.newDesignYellow },
});
