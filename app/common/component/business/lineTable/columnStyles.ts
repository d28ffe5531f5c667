import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';

/** In design units. */
export const LOWEST_ROW = 80;

export const lineStyle = {
  ...bs.rowStartC,
  ...bs.setPaddingLeft(20),
  ...bs.setPaddingRight(12),
  gap: bs.setWidth(6).width,
};

/** The columns of the lines, the same in the head and in each row. */
export const columnStyles = StyleSheet.create({
  name: { flex: 1 },
  saleNumber: bs.setWidth(134),
  saleWeight: bs.setWidth(160),
  unitPrice: bs.setWidth(130),
  last: bs.setWidth(60),
});
