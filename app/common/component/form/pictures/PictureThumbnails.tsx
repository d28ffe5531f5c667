import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Maybe } from '@/core/api/types';
import { usePictureViewer } from './usePictureViewer';

/** The storage makes a smaller picture of it, in a format that every phone draws. */
const toJpeg = (address: string) => `${address}?x-oss-process=image/quality,q_90/format,jpg`;

export const readAddresses = (imgs: Maybe<readonly unknown[]>): string[] =>
  (imgs ?? []).filter((address): address is string => typeof address === 'string' && address !== '');

interface PictureThumbnailsProps {
  addresses: readonly string[];
  /** How wide and high each is. */
  side?: number;
  /** Three pictures fill the line: `columnGap` is what lies between them. */
  style?: StyleProp<ViewStyle>;
}

/** Stored pictures in rows of three. A tap on one shows it as large as the screen. */
export function PictureThumbnails({ addresses, side = 208, style }: PictureThumbnailsProps) {
  const showPictures = usePictureViewer();
  const open = (first: number) => {
    const pictures = addresses.map((address, timestamp) => ({ timestamp, uri: toJpeg(address) }));
    showPictures({ pictures, first });
  };
  return (
    <View style={[styles.pictures, style]}>
      {addresses.map((address, index) => (
        <DimPressArea
          // biome-ignore lint/suspicious/noArrayIndexKey: the pictures have places, not names
          key={index}
          accessibilityRole="imagebutton"
          accessibilityLabel="查看图片"
          style={[styles.picture, bs.setSquareImageStyle(side)]}
          onPress={() => open(index)}
        >
          <Image source={{ uri: address }} style={StyleSheet.absoluteFill} />
        </DimPressArea>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap' },
  picture: {
    ...bs.setMarginTop(16),
    ...bs.setBorderRadius(8),
    overflow: 'hidden',
    backgroundColor: color.background_page_common,
  },
});
