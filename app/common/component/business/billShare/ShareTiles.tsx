/*
 * Draws a row of tiles and reports the one that is tapped. It is generic in the tile, so a caller
 * can pass tiles with further fields and gets the same object back in `onChoose`. Each tap goes
 * through `checkAndHiddenPopup` first, and the result decides whether the choice counts.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { checkAndHiddenPopup } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import type { CreditShareType } from './CreditShareData';

export interface ShareTile {
  name: string;
  /**
   * Also the tile's key in the row, so no two tiles of one sheet may have the same.
   */
  shareType: CreditShareType;
  img: ImageSourcePropType;
  bgColor: string;
  textColor: string;
}

interface ShareTilesProps<Tile> {
  tiles: readonly Tile[];
  onChoose: (tile: Tile) => void;
}

/** The choices of a sheet, as large tiles beside each other. A choice closes the sheet. */
export const ShareTiles = <Tile extends ShareTile>({ tiles, onChoose }: ShareTilesProps<Tile>) => (
  <View style={styles.tiles}>
    {tiles.map((tile) => (
      <DimPressArea
        key={tile.shareType}
        accessibilityRole="button"
        style={[styles.tile, { backgroundColor: tile.bgColor }]}
        onPress={() => {
          // The order matters: `onChoose` runs after the popup was dealt with, and a false result
          // ends the tap without a choice.
          if (checkAndHiddenPopup()) onChoose(tile);
        }}
      >
        <Image source={tile.img} style={styles.icon} />
        <Text style={[styles.name, { color: tile.textColor }]}>{tile.name}</Text>
      </DimPressArea>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tiles: {
    ...bs.setPaddingTop(48),
    ...bs.setPaddingBottom(8),
    flexDirection: 'row',
    justifyContent: 'center',
    gap: bs.setWidth(24).width,
  },
  tile: {
    ...bs.setWidth(212),
    ...bs.setHeight(240),
    ...bs.setBorderRadius(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: bs.setSquareImageStyle(136),
  name: { ...bs.setFont(28), ...bs.setMarginTop(8), fontWeight: 'bold' },
});
