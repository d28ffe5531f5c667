/*
 * Lays out the upload grid as a section of a page, with title and count above and wrapping rows of
 * tiles below. Count and tiles are drawn by the base class; only their arrangement and two texts
 * are set here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { TILE_INSET } from './PictureTile';
import { PictureUploadGrid } from './PictureUploadGrid';

/** The photos of a page's entry: larger than those of a dialog, and all in view. */
export class ImageUploadCell extends PictureUploadGrid {
  protected override readonly settingsTitle = '去设置';

  override render(): ReactNode {
    return (
      <View style={[styles.cell, this.props.backStyle]}>
        <View style={styles.head}>
          <Text style={styles.title}>{this.props.cellTitle}</Text>
          {this.renderCount()}
        </View>
        <View style={styles.tiles}>{this.renderTiles(styles.tile, '拍照上传')}</View>
      </View>
    );
  }
}

const MARGIN = 32;
const GAP = 44;

/**
 * Three tiles of (750 - 64 - 88) / 3, about 199.3, with two gaps and two margins fill 750. Both
 * gaps are shortened by `TILE_INSET`, so a change to `GAP` or `MARGIN` must keep them above it.
 */
const styles = StyleSheet.create({
  cell: {
    ...bs.setPaddingVertical(32),
    ...bs.setPaddingLeft(MARGIN),
    backgroundColor: color.background_white_common,
  },
  head: { ...bs.rowSbC, ...bs.setPaddingRight(MARGIN) },
  title: { ...bs.setFont(32), color: color.text_main_color },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: bs.setWidth(GAP - TILE_INSET).width,
    rowGap: bs.setHeight(MARGIN - TILE_INSET).height,
    ...bs.setMarginTop(MARGIN - TILE_INSET),
  },
  tile: { ...bs.setSquareImageStyle((750 - 2 * MARGIN - 2 * GAP) / 3), ...bs.setBorderRadius(4) },
});
