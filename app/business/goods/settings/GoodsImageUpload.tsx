/*
 * Shows the pictures it is given as tiles, and a tile for adding one only while there are none, so
 * a picture has to be deleted before another can be picked. It holds no list itself: a picked
 * photo goes to uploadFile, a deletion to deleteFile, and the tiles change once the owner passes a
 * new goodsImgList.
 */
import { StyleSheet, View } from 'react-native';
import { PictureStatus } from '@/common/component/form/pictures/PictureItem';
import { AddTile, PictureTile } from '@/common/component/form/pictures/PictureTile';
import { type Photo, type PictureSource, pickPhoto } from '@/common/component/form/pictures/pickPicture';
import { usePictureViewer } from '@/common/component/form/pictures/usePictureViewer';
import { showPhotoActionSheet } from '@/common/component/popup/showPopupWithContent';
import { bs } from '@/common/style/bs';

export interface GoodsImageUploadProps {
  goodsImgList: readonly string[];
  uploadFile: (photo: Photo) => void;
  /**
   * The index is the picture's place in goodsImgList.
   */
  deleteFile: (index: number) => void;
}

/**
 * The order counts: the key from the action sheet is used as an index here, so 0 opens the camera
 * and 1 the album.
 */
const sources: readonly PictureSource[] = ['camera', 'album'];
const options = {
  size: { quality: 0.8, maxWidth: 3000, maxHeight: 3000 },
  /** As the online shop shows it. */
  crop: { width: 1035, height: 729 },
};

/** The one picture that goods have in the online shop. Its owner keeps and uploads it. */
export function GoodsImageUpload({ goodsImgList, uploadFile, deleteFile }: GoodsImageUploadProps) {
  const showPictures = usePictureViewer();
  // The list holds addresses only, so the other fields of a picture are filled in: the place
  // serves as timestamp, and each one counts as uploaded already.
  const pictures = goodsImgList.map((uri, index) => ({
    type: 'image' as const,
    timestamp: index,
    path: uri,
    uri,
    status: PictureStatus.uploaded,
  }));

  const ask = () =>
    showPhotoActionSheet(async (key) => {
      // Without a photo there is nothing to upload and the list stays as it is.
      const photo = await pickPhoto(sources[key], options);
      if (photo) uploadFile(photo);
    });

  return (
    <View style={styles.tiles}>
      {pictures.map((picture, index) => (
        <PictureTile
          key={picture.uri}
          picture={picture}
          style={styles.tile}
          onPress={() => showPictures({ pictures, first: 0 })}
          onRetry={() => undefined}
          onDelete={() => deleteFile(index)}
        />
      ))}
      {pictures.length === 0 && <AddTile title="上传图片" style={styles.tile} onPress={ask} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { ...bs.setSquareImageStyle(200), ...bs.setBorderRadius(4) },
});
