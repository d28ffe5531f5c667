import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface AddButtonProps {
  text: string;
  /** Without it the button can't be tapped. */
  add?: () => void;
  textStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Between the icon and the text, in design units. */
  space?: number;
}

/** A small plus sign with what it adds. */
export function AddButton({ text, add, textStyle, imageStyle, space = 16 }: AddButtonProps) {
  return (
    <DimPressArea
      accessibilityRole="button"
      disabled={!add}
      hitSlop={12}
      style={styles.area}
      onPress={() => add?.()}
    >
      <Image source={img.iconAdd} style={[styles.icon, imageStyle]} />
      <Text style={[styles.text, bs.setMarginLeft(space), textStyle]}>{text}</Text>
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  area: bs.rowStartC,
  icon: bs.setSquareImageStyle(36),
  text: { ...bs.setFont(30), color: color.text_green },
});
