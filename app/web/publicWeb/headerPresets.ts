import type { ImageSourcePropType } from 'react-native';
import { img } from '@/common/resources/images';

/** The look of a page's header; white with green items where nothing is said. */
export interface HeaderConfig {
  headerTitleColor?: string;
  /** A gradient from left to right. */
  colors?: readonly [string, string];
  statusbarStyle?: 'light' | 'dark';
  ItemsColor?: string;
  leftIcon?: ImageSourcePropType;
  showBottomLine?: boolean;
}

const coloured = (colour: string): HeaderConfig => ({
  headerTitleColor: 'white',
  showBottomLine: false,
  colors: [colour, colour],
  statusbarStyle: 'light',
  ItemsColor: 'white',
  leftIcon: img.navBackWhite,
});

export const blueConfig = coloured('#0131A1');
export const darkConfig = coloured('#4B4E69');

/** Pages choose them by name. */
export const headerPresets: Readonly<Record<string, HeaderConfig>> = { blueConfig, darkConfig };
