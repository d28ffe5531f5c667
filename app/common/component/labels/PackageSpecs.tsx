/*
 * Builds one short text from a pack's weight and units, or draws an empty view that keeps the
 * caller's style, so the space in the layout stays the caller's to shape. A missing model counts
 * as an empty one and ends in that view too.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { PACK_KIND } from '@/core/enums';

export interface PackageSpecsProps {
  model?: {
    goodsKindType?: number | string | null;
    packWeight?: number | string | null;
    productWeightUnit?: string | null;
    productNumberUnit?: string | null;
  };
  style?: StyleProp<ViewStyle & TextStyle>;
}

/** How much a fixed pack weighs, such as 20斤/件. */
export function PackageSpecs({ model = {}, style }: PackageSpecsProps) {
  const { goodsKindType, packWeight, productWeightUnit, productNumberUnit } = model;
  // The kind is compared strictly: the text "1" doesn't match the number 1, though the type admits
  // both.
  if (goodsKindType !== PACK_KIND.ding_zhuang || !packWeight) return <View style={style} />;
  // Half a unit would mislead, so 20 with 斤 but no number unit gives plain "20".
  const unit = productWeightUnit && productNumberUnit ? `${productWeightUnit}/${productNumberUnit}` : '';
  return <Text style={[styles.text, style]}>{`${packWeight}${unit}`}</Text>;
}

const styles = StyleSheet.create({ text: { ...f.h2, color: color.text_title } });
