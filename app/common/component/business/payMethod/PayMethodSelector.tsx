/*
 * Offers the enabled pay methods of the config as a group of radio tiles. The component keeps no
 * choice itself: a tap reports the method to the owner, who passes it back as `selected`. Few
 * tiles stand in a plain row; more than `TILES_IN_VIEW` go into `ScrollingTiles`, which is told
 * the place of the chosen one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import type { PayMethodAmount } from '@/core/api/orderApi';
import { useSteady } from '@/core/useSteady';
import { configManager } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';
import { PayMethodTile } from './PayMethodTile';
import { ScrollingTiles } from './ScrollingTiles';
import { TILE_GAP, TILES_IN_VIEW } from './tileMetrics';

export interface PayMethodSelectorProps {
  /** The chosen method. The owner keeps it. */
  selected?: number;
  /** Called for every tap, also on the chosen method. */
  onPressIndex?: (payMethod: number, description: string) => void;
  /** Shows on each tile the amount that is paid that way. */
  mixMode?: boolean;
  payMethodAmountList?: readonly PayMethodAmount[];
  style?: StyleProp<ViewStyle>;
}

/** The ways to pay that the stall offers, a tile for each. */
export function PayMethodSelector({
  selected = 1,
  onPressIndex,
  mixMode = false,
  payMethodAmountList = [],
  style,
}: PayMethodSelectorProps) {
  const press = useSteady((payMethod: number, name: string) => onPressIndex?.(payMethod, name));

  // Filtered before counting, so disabled methods neither take a tile nor make the row scroll.
  const methods = configManager.getPayMethodConfigList().filter(({ enable }) => enable);
  const isScrolling = methods.length > TILES_IN_VIEW;
  const amountOf = (method: number): string => {
    const amount = payMethodAmountList.find(({ payMethod }) => isSameKey(payMethod, method))?.amount;
    // 12.5 gives "12.5", while 0, "0" and a missing entry give an empty text. Outside mixed mode
    // the tile gets `undefined` instead.
    return Number(amount) ? String(amount) : '';
  };

  // Ids may be strings in the config: they are compared with `isSameKey` and reach the owner as
  // numbers, "2" as 2.
  const tiles = methods.map(({ payMethod, description, selectedImg, unselectedImg }) => (
    <PayMethodTile
      key={payMethod}
      payMethod={Number(payMethod)}
      name={description ?? ''}
      chosenIcon={selectedImg}
      icon={unselectedImg}
      isChosen={isSameKey(payMethod, selected)}
      amount={mixMode ? amountOf(payMethod) : undefined}
      isScrolling={isScrolling}
      onPress={press}
    />
  ));

  // If the chosen method isn't among those offered, no tile is marked and `ScrollingTiles` gets
  // -1.
  return (
    <View accessibilityRole="radiogroup" style={[styles.row, style]}>
      {isScrolling ? (
        <ScrollingTiles chosen={methods.findIndex(({ payMethod }) => isSameKey(payMethod, selected))}>
          {tiles}
        </ScrollingTiles>
      ) : (
        <View style={styles.tiles}>{tiles}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: bs.setMarginHorizontal(16),
  tiles: { flexDirection: 'row', gap: bs.setWidth(TILE_GAP).width },
});
