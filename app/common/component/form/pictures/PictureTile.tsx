/*
 * Draws one picture of an upload list, or the dashed tile that adds another. What lies over the
 * picture follows from its status: a spinner during the upload, a retry button after a failure,
 * and a delete button whenever no upload is on its way. Neither tile keeps state; a press goes to
 * the owner, and the next look comes with new props. Both tiles use the same padded frame, so they
 * line up in one grid.
 */
import { memo } from 'react';
import {
  ActivityIndicator,
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type PictureItem, PictureStatus } from './PictureItem';

interface PictureTileProps {
  /**
   * A change has to arrive as a new object, because `memo` compares props by identity and a status
   * altered in place would not be drawn. `PictureUploads.change` copies just the picture with the
   * matching timestamp, so the other tiles can skip the render.
   */
  picture: PictureItem;
  /** Gives the tile its size. */
  style: StyleProp<ViewStyle>;
  /**
   * The handlers take the picture as an argument, so that a list can give the same functions to
   * all its tiles. Closures made in the owner's render would be new each time and defeat the
   * `memo`.
   */
  onPress: (picture: PictureItem) => void;
  onRetry: (picture: PictureItem) => void;
  onDelete: (picture: PictureItem) => void;
}

/** A small picture with the state of its upload. */
export const PictureTile = memo(function PictureTile({
  picture,
  style,
  onPress,
  onRetry,
  onDelete,
}: PictureTileProps) {
  // A picture without a status counts as uploaded: no shade, no retry, and it can be deleted.
  const { uri, status = PictureStatus.uploaded } = picture;
  // The layers over the picture are its siblings, and their `pointerEvents` decide who gets a tap.
  // During an upload the spinner lets it through, so the picture still opens. After a failure
  // `box-none` keeps only taps on the retry button, and those beside it open the picture.
  return (
    <View style={styles.place}>
      <DimPressArea
        accessibilityRole="imagebutton"
        accessibilityLabel="查看图片"
        activeOpacity={1}
        style={[styles.tile, style]}
        onPress={() => onPress(picture)}
      >
        <Image source={{ uri }} style={styles.picture} />
        {status !== PictureStatus.uploaded && <View style={styles.shade} />}
      </DimPressArea>
      {status === PictureStatus.uploading && (
        <View pointerEvents="none" accessibilityLabel="图片上传中" style={styles.over}>
          <ActivityIndicator size="large" color={color.background_white_common} />
        </View>
      )}
      {status === PictureStatus.failed && (
        <View pointerEvents="box-none" style={styles.over}>
          <DimPressArea accessibilityRole="button" style={styles.retry} onPress={() => onRetry(picture)}>
            <Image source={img.iconReuploadBtn} style={styles.retryIcon} />
            <Text style={styles.retryText}>重新上传</Text>
          </DimPressArea>
        </View>
      )}
      {status !== PictureStatus.uploading && (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="删除图片"
          style={styles.delete}
          onPress={() => onDelete(picture)}
        >
          <Image source={img.iconDelImage} style={styles.deleteIcon} />
        </DimPressArea>
      )}
    </View>
  );
});

interface AddTileProps extends Pick<PictureTileProps, 'style'> {
  title: string;
  onPress: () => void;
}

/**
 * The caller decides whether there is room for this tile. `PictureUploadGrid` counts it as an
 * entry of its list: with 8 pictures the list has 9 entries and the tile shows, with 9 pictures it
 * has 10 and the tile is left out.
 */
export function AddTile({ title, style, onPress }: AddTileProps) {
  return (
    <View style={styles.place}>
      <DimPressArea accessibilityRole="button" style={[styles.tile, styles.add, style]} onPress={onPress}>
        <Image source={img.iconAddImage} style={styles.addIcon} />
        <Text style={styles.addText}>{title}</Text>
      </DimPressArea>
    </View>
  );
}

/** The room above and beside a picture, which holds half of its delete button. */
export const TILE_INSET = 16;

/**
 * The delete icon is 32 high, twice `TILE_INSET`, so its upper half stands above the picture;
 * change them together. It lies outside `tile`, whose hidden overflow would cut it off. `over`
 * starts at the same inset and so covers the picture alone.
 */
const styles = StyleSheet.create({
  place: { ...bs.setPaddingTop(TILE_INSET), ...bs.setPaddingRight(TILE_INSET) },
  tile: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%', backgroundColor: color.background_page_common },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  over: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    ...bs.setTop(TILE_INSET),
    ...bs.setRight(TILE_INSET),
    ...bs.rowCenterC,
  },
  retry: {
    ...bs.setRectangleImageStyle(137, 48),
    ...bs.rowCenterC,
    ...bs.setBorderRadius(24),
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  retryIcon: { ...bs.setSquareImageStyle(22), ...bs.setMarginRight(4) },
  retryText: { ...bs.setFont(22), color: color.background_white_common },
  delete: {
    position: 'absolute',
    top: 0,
    right: 0,
    ...bs.setSquareImageStyle(50),
    ...bs.setPaddingRight(2),
    alignItems: 'flex-end',
  },
  deleteIcon: bs.setSquareImageStyle(32),
  add: {
    ...bs.columnCenterC,
    ...bs.setBorderWidth(2),
    borderStyle: 'dashed',
    borderColor: color.text_gray,
  },
  addIcon: bs.setSquareImageStyle(32),
  addText: { ...bs.setFont(28), ...bs.setMarginTop(20), color: '#777777' },
});
