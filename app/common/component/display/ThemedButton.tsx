/*
 * Draws a button whose colours come from a table of themes and whose shape comes from `type`. The
 * theme's name picks a look, which gives the fill, the border and the colours of icon and caption.
 * Props such as `opacity`, `fontSize` and `textStyle` are laid over that look. A button without
 * `onPress` is plain display: it takes no press and has no button role.
 */
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { DimPressArea } from '../press/DimPressArea';
import { FontFamilies } from '../typography/FontFamilies';
import { PaletteColors } from '../typography/PaletteColors';

/**
 * The colours of one look. Without `fill` the button is transparent, without `border` it has no
 * border at all, and without `iconOpacity` the icon is opaque.
 */
interface Theme {
  fill?: string;
  border?: string;
  icon: string;
  iconOpacity?: number;
  caption: string;
}

const { yellow, pink, blue, facebookBlue, white, tangaroa, purple } = PaletteColors;

/**
 * Shared by "light" and "disabled", so the two can't drift apart. Its icon opacity multiplies with
 * that of the button: at `opacity` 0.5 the icon shows at 0.5 × 0.5 = 0.25.
 */
const light: Theme = {
  fill: color.background_page_gray,
  icon: color.text_disable,
  iconOpacity: 0.5,
  caption: color.text_white,
};

/**
 * `satisfies` checks each entry against `Theme` but keeps the literal names, from which
 * `ThemedButtonTheme` is made. A new entry can thus be used as a `theme` at once. "mapsInactive"
 * has a transparent border rather than none, so a button that switches between it and "maps" keeps
 * its border width of 1 and its content doesn't shift.
 */
const themes = {
  green: { fill: color.background_green_common, icon: color.text_white, caption: color.text_white },
  light,
  disabled: light,
  borderGreen: {
    border: color.border_green,
    icon: color.background_page_common,
    caption: color.text_green,
  },
  yellow: { fill: yellow, icon: pink, caption: pink },
  blue: { fill: blue, icon: white, caption: white },
  fb: { fill: facebookBlue, icon: white, caption: white },
  white: { fill: white, icon: pink, caption: pink },
  bordered: { border: tangaroa, icon: tangaroa, caption: tangaroa },
  'bordered-pink': { border: pink, icon: pink, caption: pink },
  maps: { border: purple, icon: tangaroa, caption: tangaroa },
  mapsInactive: { border: 'transparent', icon: tangaroa, caption: tangaroa },
  transparent: { icon: tangaroa, caption: tangaroa },
  pink: { fill: pink, icon: white, caption: white },
} satisfies Record<string, Theme>;

export type ThemedButtonTheme = keyof typeof themes;

export interface ThemedButtonProps {
  caption?: string;
  /** "light" looks inactive but answers; "disabled" looks the same and doesn't. */
  theme?: ThemedButtonTheme;
  type?: 'round' | 'small';
  icon?: ImageSourcePropType;
  /** In design units. */
  fontSize?: number;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

/** A rounded button with a caption in capitals. */
export function ThemedButton({
  caption = '',
  theme = 'pink',
  type,
  icon,
  fontSize,
  opacity = 1,
  style,
  textStyle,
  onPress,
}: ThemedButtonProps) {
  // The type allows known names only; a name that gets past it at run time falls back to pink.
  const look: Theme = themes[theme] ?? themes.pink;
  const round = type === 'round';
  const small = type === 'small';
  // Later styles win: the look comes before the shape, and `fontSize` and `textStyle` come after
  // the theme's caption colour and the smaller caption of "round" and "small". A `fontSize` of 20
  // therefore replaces the 13 of a small button.
  return (
    <View style={[styles.box, small && styles.smallBox, style]}>
      <DimPressArea
        accessibilityRole={onPress && 'button'}
        disabled={!onPress || theme === 'disabled'}
        style={[
          styles.button,
          { opacity, backgroundColor: look.fill ?? 'transparent' },
          look.border !== undefined && { borderWidth: 1, borderColor: look.border },
          round && styles.round,
          small && styles.small,
          style,
        ]}
        onPress={onPress && (() => onPress())}
      >
        {icon && (
          <Image
            source={icon}
            resizeMode="contain"
            tintColor={look.icon}
            style={[styles.icon, (round || small) && styles.tightIcon, { opacity: look.iconOpacity ?? 1 }]}
          />
        )}
        <Text
          style={[
            styles.caption,
            (round || small) && styles.smallCaption,
            { color: look.caption },
            fontSize !== undefined && bs.setFont(fontSize),
            textStyle,
          ]}
        >
          {caption.toUpperCase()}
        </Text>
      </DimPressArea>
    </View>
  );
}

/**
 * "round" and "small" drop the icon's right margin, which otherwise keeps it 12 from the caption.
 */
const styles = StyleSheet.create({
  box: { maxHeight: 100 },
  smallBox: { height: 32 },
  button: {
    flex: 1,
    ...bs.rowCenterC,
    ...bs.setPaddingHorizontal(40),
    borderRadius: 50,
  },
  round: { width: 100, paddingHorizontal: 0 },
  small: { paddingHorizontal: 15 },
  icon: { width: 20, height: 20, marginRight: 12 },
  tightIcon: { marginRight: 0 },
  caption: { ...f.h5, fontFamily: FontFamilies.button, textAlign: 'center' },
  smallCaption: { fontSize: 13 },
});
