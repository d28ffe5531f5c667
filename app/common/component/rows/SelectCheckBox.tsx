/*
 * Draws a check box that holds no state of its own: `isCheck` picks the picture and the checked
 * state told to screen readers, and a press only calls `onClick`.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { DimPressArea } from '../press/DimPressArea';

export interface SelectCheckBoxProps {
  /** The box follows its owner: a tap alone changes nothing. */
  isCheck?: boolean;
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Without `isCheck` the box shows as checked, so an owner whose flag may be undefined has to turn
 * it into false.
 */
export function SelectCheckBox({ isCheck = true, onClick, style }: SelectCheckBoxProps) {
  return (
    <View style={style}>
      <DimPressArea
        accessibilityRole="checkbox"
        accessibilityState={{ checked: isCheck }}
        aria-checked={isCheck}
        hitSlop={8}
        onPress={() => onClick?.()}
      >
        <Image
          source={isCheck ? img.itemSelectSelected : img.itemSelectNormal}
          resizeMode="contain"
          style={styles.box}
        />
      </DimPressArea>
    </View>
  );
}

const styles = StyleSheet.create({ box: bs.setSquareImageStyle(56) });
