/*
 * Joins a supplier's name and a car number into one text, the number padded to four digits: 老周 and
 * 7 give "老周 0007", while 12345 keeps its five digits.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { fixedZeroTo4Bit } from '@/core/math';

export interface SupplierBatchCarNoProps {
  model?: { supplierName?: string | null; batchCarNo?: number | string | null };
  style?: StyleProp<ViewStyle & TextStyle>;
}

/** The supplier of a batch and the number of its car. */
export function SupplierBatchCarNo({ model, style }: SupplierBatchCarNoProps) {
  if (!model) return <View style={style} />;
  const { supplierName, batchCarNo } = model;
  // The space stays when a part is missing, so no supplier and car 7 give " 0007". A car number of
  // 0 counts as missing.
  return (
    <Text style={[styles.text, style]}>
      {`${supplierName ?? ''} ${batchCarNo ? fixedZeroTo4Bit(batchCarNo, 4) : ''}`}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { ...bs.setFont(24), color: color.text_title } });
