import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';

export interface tipAreaPropTypes {
  /** In design units. */
  tipAreaHeight?: number;
  tipAreaBackgroundColor?: ColorValue;
  /** In design units. */
  tipPaddingHorizontal?: number;
  children?: ReactNode;
}

/** A bar above a list that holds a tip. */
export function TipArea({
  tipAreaHeight,
  tipAreaBackgroundColor,
  tipPaddingHorizontal,
  children,
}: tipAreaPropTypes) {
  return (
    <View
      style={[
        styles.bar,
        {
          ...bs.setHeight(tipAreaHeight || 64),
          ...bs.setPaddingHorizontal(tipPaddingHorizontal || 32),
          backgroundColor: tipAreaBackgroundColor || color.tipTextAreaBackgroudOrange,
        },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ bar: { width: sz.screenWidth, ...bs.rowStartC } });
