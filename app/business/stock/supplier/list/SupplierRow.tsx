import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DisabledTag } from '@/common/component/labels/DisabledTag';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { SupplierModel } from '@/core/api/supplierApi';
import { num } from '@/core/num';

const SUPPLIER_ROW_HEIGHT = bs.setHeight(144).height;

interface SupplierRowProps {
  supplier: SupplierModel;
  onPress: (supplier: SupplierModel) => void;
}

/** A supplier with what he is still to get. */
export const SupplierRow = memo(({ supplier, onPress }: SupplierRowProps) => {
  const { name, phone, enable, noPaidAmount } = supplier;
  const isDisabled = enable === false;
  return (
    <HighlightPressArea
      accessibilityRole="button"
      testID="supplier-row"
      underlayColor={color.background_page_gray}
      style={styles.row}
      onPress={() => onPress(supplier)}
    >
      <View>
        <View style={styles.line}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={[styles.name, isDisabled && styles.disabledName]}>
              {name}
            </Text>
            {isDisabled && <DisabledTag />}
          </View>
          {phone ? <Text style={styles.phone}>{phone}</Text> : null}
        </View>
        <Text style={styles.unpaid}>
          未付：<Text style={styles.amount}>{num.removeZero(noPaidAmount || 0)}</Text>元
        </Text>
      </View>
    </HighlightPressArea>
  );
});

const styles = StyleSheet.create({
  row: {
    height: SUPPLIER_ROW_HEIGHT,
    ...bs.setPaddingHorizontal(32),
    justifyContent: 'center',
    backgroundColor: color.background_white_common,
  },
  line: bs.rowSbC,
  nameLine: { flex: 1, ...bs.rowStartC, ...bs.setMarginRight(16) },
  name: { flexShrink: 1, ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  disabledName: { color: color.text_subtitle },
  phone: { flexShrink: 0, ...bs.setFont(26), color: color.text_subtitle },
  unpaid: { ...bs.setFont(26), ...bs.setMarginTop(12), color: color.text_subtitle },
  amount: { color: color.text_importantAmount },
});
