import { StyleSheet } from 'react-native';
import { PictureThumbnails, readAddresses } from '@/common/component/form/pictures/PictureThumbnails';
import { bs } from '@/common/style/bs';
import type { StoredFee } from '../models';

/** The pictures of a fee, if it has any. */
export function FeeImageList({ imgs }: Pick<StoredFee, 'imgs'>) {
  const addresses = readAddresses(imgs);
  return addresses.length > 0 ? <PictureThumbnails addresses={addresses} style={styles.pictures} /> : null;
}

const styles = StyleSheet.create({ pictures: { columnGap: bs.setWidth(16).width } });
