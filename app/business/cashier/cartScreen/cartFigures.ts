import { Platform, type TextStyle } from 'react-native';
import { bs } from '@/common/style/bs';

// All lengths are in design units.

/** The usual one first. */
const fonts = [28, 26, 24, 22, 20, 18, 16].map((size) => ({ size, style: bs.setFont(size) }));
const smallest = fonts[fonts.length - 1];

// Widths as parts of the font size.
const DIGIT = Platform.OS === 'ios' ? 0.62 : 0.57;
const POINT = 0.3;

/** How far a figure may reach into the columns beside its own. */
const REACH = 20;
const GAP = 8;

/** The place of a figure: centred in its column, and wider than that. */
export const figurePlaceOf = (width: number): TextStyle => ({
  ...bs.setWidth(width + 2 * REACH),
  ...bs.setMarginHorizontal(-REACH),
});

export interface Figure {
  text: string;
  /** Of its column. */
  width: number;
}

const lengthOf = ({ text }: Figure): number => {
  const points = text.split('.').length - 1;
  return (text.length - points) * DIGIT + points * POINT;
};

/**
 * The font in which the figures of a row have room beside each other. Phones break one that is too long at any digit,
 * and 1058.68 would read like two.
 */
export function figureFontOf(figures: readonly Figure[]): TextStyle {
  const limits = figures.map((figure, index) => {
    const next = figures[index + 1];
    const alone = (figure.width + 2 * REACH) / lengthOf(figure);
    // Between the centres of two columns there are half of this and half of that figure.
    return next
      ? Math.min(alone, (figure.width + next.width - 2 * GAP) / (lengthOf(figure) + lengthOf(next)))
      : alone;
  });
  return (fonts.find(({ size }) => limits.every((limit) => size <= limit)) ?? smallest).style;
}
