import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { SCROLLING_TILE_WIDTH } from './tileMetrics';

export interface PayMethodTileProps {
  payMethod: number;
  name: string;
  /** Addresses of the icon while the tile is chosen and while it isn't. */
  chosenIcon?: string | null;
  icon?: string | null;
  isChosen: boolean;
  /** Only in the mixed form; empty when nothing is paid that way. */
  amount?: string;
  /** The tile is one of many in a row that scrolls. */
  isScrolling: boolean;
  onPress: (payMethod: number, name: string) => void;
}

const LONGEST_LINE = 5;
const LONGEST_LARGE_NAME = 4;

/** Both lie there from the start, so that a tap needn't wait for the other one. */
const Icon = memo(function Icon({ address, isShown }: { address?: string | null; isShown: boolean }) {
  if (!address) return null;
  return <Image source={{ uri: address }} style={[styles.icon, !isShown && styles.hidden]} />;
});

/** A way to pay. */
export const PayMethodTile = memo(function PayMethodTile({
  payMethod,
  name,
  chosenIcon,
  icon,
  isChosen,
  amount,
  isScrolling,
  onPress,
}: PayMethodTileProps) {
  const letters = [...name];
  const lines = [letters.slice(0, LONGEST_LINE), letters.slice(LONGEST_LINE)]
    .map((line) => line.join(''))
    .filter(Boolean);
  return (
    <DimPressArea
      accessibilityRole="radio"
      accessibilityLabel={name}
      aria-checked={isChosen}
      style={[
        styles.tile,
        isScrolling ? styles.scrolling : styles.sharing,
        bs.setHeight(amount === undefined ? 130 : 160),
        isChosen && styles.chosen,
      ]}
      onPress={() => onPress(payMethod, name)}
    >
      {/* An empty amount keeps its room: the icons of a row stand level. */}
      {amount !== undefined && <FittingText style={styles.amount}>{amount}</FittingText>}
      <View style={styles.icons}>
        <Icon address={icon} isShown={!isChosen} />
        <Icon address={chosenIcon} isShown={isChosen} />
      </View>
      <Text
        numberOfLines={2}
        style={[
          styles.name,
          letters.length > LONGEST_LARGE_NAME && styles.longName,
          isChosen && styles.chosenName,
        ]}
      >
        {lines.join('\n')}
      </Text>
    </DimPressArea>
  );
});

const styles = StyleSheet.create({
  tile: {
    ...bs.columnCenterC,
    ...bs.setBorderRadius(12),
    ...bs.setBorderWidth(1),
    borderColor: 'transparent',
    // Stands out from white cards and from the grey of a page alike.
    backgroundColor: '#ECEEF1',
  },
  sharing: { flex: 1 },
  scrolling: bs.setWidth(SCROLLING_TILE_WIDTH),
  chosen: { borderColor: color.text_green, backgroundColor: color.text_light_green },
  amount: {
    ...bs.setFont(28),
    ...bs.setHeight(36),
    ...bs.setMarginHorizontal(6),
    lineHeight: bs.setHeight(36).height,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_placeholder,
  },
  icons: bs.setSquareImageStyle(48),
  icon: { position: 'absolute', ...bs.setSquareImageStyle(48) },
  hidden: { opacity: 0 },
  name: { ...bs.setFont(28), ...bs.setMarginTop(6), textAlign: 'center', color: color.text_subtitle },
  longName: { ...bs.setFont(24), ...bs.setMarginTop(4), letterSpacing: -1 },
  chosenName: { fontWeight: '700', color: color.text_green },
});
