/*
 * Shows the remark of a memo order and its pictures in one titled block, whatever the order's
 * type. The text style comes from `RemarkText`, which is shared with `MemoRemarkView`.
 */
import { StyleSheet } from 'react-native';
import { PictureThumbnails, readAddresses } from '@/common/component/form/pictures/PictureThumbnails';
import { bs } from '@/common/style/bs';
import type { MemoDetailData } from '@/core/api/memoApi';
import { MemoBlock } from './MemoBlock';
import { RemarkText } from './MemoRemarkView';

/** The remark with its pictures. */
export function MemoRemarkImages({ orderDetail: { remark, imgs } }: { orderDetail: MemoDetailData }) {
  const addresses = readAddresses(imgs);
  // Either one is enough for the block: pictures without a remark appear under the title alone.
  if (!remark && addresses.length === 0) return null;
  return (
    <MemoBlock title="备注">
      {remark ? <RemarkText>{remark}</RemarkText> : null}
      <PictureThumbnails addresses={addresses} style={styles.pictures} />
    </MemoBlock>
  );
}

// Rounding must not cost the third picture its place.
const styles = StyleSheet.create({ pictures: { columnGap: bs.setWidth(38.9).width } });
