/*
 * Shows the quantity sold as one line of text, put together from the numbers and units that
 * configManager finds for the goods.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { configManager } from '@/login/config/configManager';
import type { SoldGoods } from '@/login/config/goodsUnits';

export interface GoodsSaleLabelProps {
  data: SoldGoods;
  style?: StyleProp<TextStyle>;
}

function describeSales(data: SoldGoods): string {
  // The defaults keep the word "undefined" out of the text when a unit is missing.
  const { numberUnit = '', weightUnit = '' } = configManager.getUnitWithData(data);
  const { saleNumber, saleWeight } = configManager.getSaleWithData(data);
  const count = saleNumber ? `${saleNumber}${numberUnit}` : '';
  const weight = saleWeight ? `${saleWeight}${weightUnit}` : '';
  if (!count && !weight) return '  0';
  // With 3箱 and 20斤 this gives "3箱 (20斤)"; a weight alone stands without brackets.
  return `${count} ${count && weight ? `(${weight})` : weight}`;
}

/** How much of the goods was sold. */
export function GoodsSaleLabel({ data, style }: GoodsSaleLabelProps) {
  return <Text style={[styles.text, style]}>{`销量：${describeSales(data)}`}</Text>;
}

const styles = StyleSheet.create({ text: { ...bs.setFont(24), color: color.text_subtitle } });
