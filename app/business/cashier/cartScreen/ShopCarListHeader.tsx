/*
 * Draws the title bar of the goods list and, once there are goods, an add button and the caption
 * row. The captions take their widths from the same columns as the rows, with ROW_START and
 * DELETE_WIDTH as padding where a row has its indent and its bin, so they stand over their values.
 */
import { StyleSheet, Text, View } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type CartColumn, DELETE_WIDTH, ROW_START } from './cartColumns';

export interface ShopCarListHeaderProps {
  columns: readonly CartColumn[];
  isEmpty: boolean;
  /**
   * Without it the text is blank but keeps its place, and its flex still pushes the add button to
   * the right.
   */
  memoNo?: string;
  /** Leads to more goods. */
  onClick: () => void;
}

export function ShopCarListHeader({ columns, isEmpty, memoNo, onClick }: ShopCarListHeaderProps) {
  // The first caption takes the space that is left instead of its computed width. With the fee
  // column the others need 150 + 100 + 100 + 80 = 430 of the 630 units, which leaves it the 200 of
  // its weight.
  return (
    <>
      <View style={styles.head}>
        <Text style={styles.title}>订单货品</Text>
        <Text numberOfLines={1} style={styles.memo}>
          {memoNo && `码单号 ${memoNo}`}
        </Text>
        {!isEmpty && <NormalButton title="继续添加" theme="green" style={styles.add} onPress={onClick} />}
      </View>
      {!isEmpty && (
        <View style={styles.captions}>
          {columns.map(({ key, width, caption }, index) => (
            <Text
              key={key}
              numberOfLines={2}
              style={[
                styles.caption,
                index === 0 ? styles.first : bs.setWidth(width),
                caption.length > 2 && styles.long,
              ]}
            >
              {caption}
            </Text>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    ...bs.setHeight(108),
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  title: { ...bs.setFont(32), fontWeight: '700', color: color.text_main_color },
  memo: { flex: 1, ...bs.setFont(28), ...bs.setMarginLeft(16), color: color.text_placeholder },
  add: { ...bs.setWidth(160), ...bs.setHeight(64), ...bs.setBorderRadius(8) },
  captions: {
    ...bs.setHeight(72),
    ...bs.rowStartC,
    ...bs.setPaddingLeft(ROW_START),
    ...bs.setPaddingRight(DELETE_WIDTH),
    backgroundColor: color.background_page_common,
  },
  caption: { ...bs.setFont(28), fontWeight: '700', color: color.text_auxiliary, textAlign: 'center' },
  // A fee has the name that the stall gives it.
  long: bs.setFont(24),
  first: { flex: 1, textAlign: 'left' },
});
