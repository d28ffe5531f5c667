import { StyleSheet } from 'react-native';
import { bs } from '../../../common/style/bs';

/** The columns of the lines, the same in the head and in each row. */
export const columnStyles = StyleSheet.create({
  name: { flex: 1 },
  saleNumber: bs.setWidth(144),
  saleWeight: bs.setWidth(156),
  unitPrice: bs.setWidth(136),
  remove: bs.setWidth(64),
});
