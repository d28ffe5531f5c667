/*
 * Renders one radio button for each entry of typeList, or nothing at all when the method derived
 * from routeSaleType isn't a mixed one. It keeps no state of its own: a press hands the option's
 * value to onChange, and the highlight moves only when the caller passes a new selectedType.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { StallSaleMethod } from '@/core/enums';
import { getStallSaleMethod, isStallSaleMethodMixed } from '@/core/saleType';
import type { SaleTypeOption } from './saleTypes';

export interface SaleTypeSwitchProps {
  typeList: readonly SaleTypeOption[];
  /**
   * May come as text as well as a number; it is converted before it is compared.
   */
  selectedType?: number | string | null;
  /** The caller is about this one alone: there is nothing to choose. */
  routeSaleType?: StallSaleMethod;
  onChange: (value: StallSaleMethod) => void;
  style?: StyleProp<ViewStyle>;
}

/** Chooses between consignment and own stock, where the stall sells both. */
export function SaleTypeSwitch({
  typeList,
  selectedType,
  routeSaleType,
  onChange,
  style,
}: SaleTypeSwitchProps) {
  if (!isStallSaleMethodMixed(getStallSaleMethod(routeSaleType))) return null;
  return (
    <View accessibilityRole="radiogroup" style={[styles.bar, style]}>
      {typeList.map(({ value, label }) => {
        // Number() lets '2' match the option 2. An undefined selectedType becomes NaN, which
        // equals nothing, so no option is then shown as chosen.
        const isChosen = value === Number(selectedType);
        return (
          <DimPressArea
            key={value}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={[styles.option, isChosen && styles.chosen]}
            onPress={() => onChange(value)}
          >
            <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
          </DimPressArea>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    ...bs.setWidth(336),
    ...bs.setHeight(64),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_gray,
  },
  option: { flex: 1, ...bs.rowCenterC, ...bs.setBorderRadius(8) },
  chosen: { backgroundColor: color.background_green_common },
  label: { ...bs.setFont(30), color: color.text_main_color },
  chosenLabel: { color: color.text_white },
});
