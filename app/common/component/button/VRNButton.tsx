import type { ReactNode } from 'react';
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { DimPressArea } from '../press/DimPressArea';
import type { PressGuard } from '../press/useRowGuard';
import { type ButtonThemeName, buttonTheme, disabledTheme } from './buttonThemes';

export interface VRNButtonProps {
  title?: string;
  /** What a button without a title is called. */
  accessibilityLabel?: string;
  /** Without it the button takes no presses at all. */
  onPress?: (selected: boolean) => void;
  /** Further presses are dropped for this many milliseconds after one that ran. */
  clickInterval?: number;
  /** Of the row that it stands in. */
  guard?: PressGuard;
  /** Grey look, and no press acts. With a `disableTip` a press shows that, so the button can still be pressed. */
  disable?: boolean;
  disableTip?: string;
  theme?: ButtonThemeName;
  /** Where the icon stands: above the label, right of it, or left of it. */
  type?: 'upDown' | 'rightLeft' | 'default';
  fontLevel?: number;
  font?: StyleProp<TextStyle>;
  /** For a button that stays chosen; without it screen readers take it for one that acts. */
  selected?: boolean;
  selectedTitle?: string;
  selectedTitleColor?: ColorValue;
  selectedIcon?: ImageSourcePropType;
  selectedFont?: StyleProp<TextStyle>;
  icon?: ImageSourcePropType;
  iconType?: 'big' | 'small' | 'custom';
  /** In design units, for the icon type "custom". */
  imageSize?: { width: number; height?: number };
  space?: number;
  titleColor?: ColorValue;
  backgroundColor?: ColorValue;
  borderWidth?: number;
  titleBaseStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  hitSlop?: TouchableOpacityProps['hitSlop'];
  children?: ReactNode;
}

const iconSize = (type: VRNButtonProps['iconType'], size: VRNButtonProps['imageSize']): ImageStyle | null => {
  if (type === 'big') return bs.setSquareImageStyle(40);
  if (type === 'small') return bs.setSquareImageStyle(20);
  if (!size) return null;
  return { ...bs.setWidth(size.width), ...(size.height ? bs.setHeight(size.height) : null) };
};

const levelFont = (level: number) => (level === 1 ? f.h1 : level === 2 ? f.h2 : f.h3);

/** The app's themed button. */
export function VRNButton({
  title,
  accessibilityLabel,
  onPress,
  clickInterval,
  guard,
  disable = false,
  disableTip,
  theme = 'white',
  type = 'default',
  fontLevel = 1,
  font,
  selected,
  selectedTitle,
  selectedTitleColor,
  selectedIcon,
  selectedFont,
  icon,
  iconType = 'big',
  imageSize,
  space = 10,
  titleColor,
  backgroundColor,
  borderWidth = 4,
  titleBaseStyle,
  style,
  hitSlop,
  children,
}: VRNButtonProps) {
  const look = disable ? disabledTheme : buttonTheme(theme, backgroundColor);
  const labelColor = (selected && selectedTitleColor) || titleColor || look.label;
  const label = (selected && selectedTitle) || title;
  const above = type === 'upDown';
  const right = type === 'rightLeft';

  const press = () => {
    if (!disable) onPress?.(selected ?? false);
    else if (disableTip) Toast.show(disableTip);
  };

  const gap = above ? bs.setMarginBottom(space) : right ? bs.setMarginLeft(space) : bs.setMarginRight(space);
  const picture = icon && (
    <Image
      source={(selected && selectedIcon) || icon}
      resizeMode="contain"
      style={[iconSize(iconType, imageSize), gap]}
    />
  );

  return (
    <DimPressArea
      {...guard}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={disable ? disableTip : undefined}
      // What phones call selected, browsers call pressed.
      aria-selected={selected}
      aria-pressed={selected}
      disabled={!onPress || (disable && !disableTip)}
      hitSlop={hitSlop}
      clickInterval={clickInterval}
      onPress={press}
      style={[
        above ? bs.columnCenterC : bs.rowCenterC,
        look.background !== undefined && { backgroundColor: look.background },
        look.border !== undefined && { ...bs.setBorderWidth(borderWidth), borderColor: look.border },
        style,
      ]}
    >
      {!right && picture}
      {label ? (
        <Text
          style={[
            levelFont(fontLevel),
            selected ? selectedFont : font,
            { color: labelColor },
            titleBaseStyle,
          ]}
        >
          {label}
        </Text>
      ) : null}
      {right && picture}
      {children}
    </DimPressArea>
  );
}

export interface BottomButtonProps extends VRNButtonProps {
  viewStyle?: StyleProp<ViewStyle>;
}

/** The main action of a form, a dialog or a page's bottom bar. */
export function BottomButton({ viewStyle, theme = 'green', style, ...rest }: BottomButtonProps) {
  return (
    <View style={viewStyle}>
      <VRNButton
        theme={theme}
        space={15}
        font={styles.bottomFont}
        {...rest}
        style={[styles.bottomButton, style]}
      />
    </View>
  );
}

export function NormalButton(props: VRNButtonProps) {
  return <VRNButton fontLevel={2} {...props} />;
}

export function RoundButton(props: VRNButtonProps) {
  return (
    <View>
      <VRNButton fontLevel={1} theme="green" {...props} />
    </View>
  );
}

/** A grey label with an arrow, as at the end of a list row. */
export function ArrowButton(props: VRNButtonProps) {
  return (
    <VRNButton
      fontLevel={2}
      icon={img.iconRightArrowGray}
      iconType="big"
      type="rightLeft"
      titleColor={color.text_subtitle}
      style={styles.arrowButton}
      {...props}
    />
  );
}

/** An icon above its label, as in a grid. */
export function CardButton(props: VRNButtonProps) {
  return (
    <View style={styles.card}>
      <VRNButton fontLevel={2} type="upDown" {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  bottomButton: { ...bs.setBorderRadius(8), ...bs.setHeight(88) },
  bottomFont: { ...bs.setFont(32), ...bs.setBold(700) },
  arrowButton: bs.setPaddingLeft(50),
  card: bs.setPaddingVertical(23),
});
