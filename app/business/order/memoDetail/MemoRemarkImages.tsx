import { Image, StyleSheet, View } from 'react-native';
import { usePictureViewer } from '../../../common/component/form/pictures/usePictureViewer';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import type { MemoDetailData } from '../../../core/api/memoApi';
import { MemoBlock } from './MemoBlock';
import { RemarkText } from './MemoRemarkView';

/** The storage makes a smaller picture of it, in a format that every phone draws. */
const toJpeg = (address: string) => `${address}?x-oss-process=image/quality,q_90/format,jpg`;

/** The remark with its pictures. A tap on one shows it as large as the screen. */
export function MemoRemarkImages({ orderDetail: { remark, imgs } }: { orderDetail: MemoDetailData }) {
  const showPictures = usePictureViewer();
  const addresses = (imgs ?? []).filter(
    (address) => typeof address === 'string' && address !== '',
  ) as string[];
  if (!remark && addresses.length === 0) return null;

  const open = (first: number) => {
    const pictures = addresses.map((address, timestamp) => ({ timestamp, uri: toJpeg(address) }));
    showPictures({ pictures, first });
  };
  return (
    <MemoBlock title="备注">
      {remark ? <RemarkText>{remark}</RemarkText> : null}
      <View style={styles.pictures}>
        {addresses.map((address, index) => (
          <DimPressArea
            // biome-ignore lint/suspicious/noArrayIndexKey: the pictures have places, not names
            key={index}
            accessibilityRole="imagebutton"
            accessibilityLabel="查看图片"
            style={styles.picture}
            onPress={() => open(index)}
          >
            <Image source={{ uri: address }} style={StyleSheet.absoluteFill} />
          </DimPressArea>
        ))}
      </View>
    </MemoBlock>
  );
}

const styles = StyleSheet.create({
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Three pictures fill the line. Rounding must not cost the third its place.
    columnGap: bs.setWidth(38.9).width,
  },
  picture: {
    ...bs.setSquareImageStyle(208),
    ...bs.setMarginTop(16),
    ...bs.setBorderRadius(8),
    overflow: 'hidden',
    backgroundColor: color.background_page_common,
  },
});
