import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PictureThumbnails, readAddresses } from '@/common/component/form/pictures/PictureThumbnails';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { StoredFee } from '../models';
import { feeStyles } from './feeStyles';

interface FeeCardProps {
  fee: StoredFee;
  /** Who shares it, where that is told. */
  sharing?: string;
}

/** Three pictures stand beside each other on the card. */
const FITS_THRICE = 200;

const tellRight = () => {
  if (!checkPermission(Permission.PERMISSION_EDIT_SETTLEMENT_FEE)) Toast.show('无权限操作');
};

function FeeImageList({ imgs }: Pick<StoredFee, 'imgs'>) {
  const addresses = readAddresses(imgs);
  if (addresses.length === 0) return null;
  return <PictureThumbnails addresses={addresses} side={FITS_THRICE} style={styles.pictures} />;
}

/** A fee of a stock-in that is looked at. */
export const FeeCard = ({ fee, sharing }: FeeCardProps) => (
  <DimPressArea activeOpacity={1} style={styles.card} onPress={tellRight}>
    <View style={styles.line}>
      <Text numberOfLines={1} style={feeStyles.name}>
        {fee.value}
      </Text>
      {fee.sendBack ? <Text style={styles.tag}>与货主结算</Text> : null}
      <View style={styles.gap} />
      {fee.costFlag ? <Text style={styles.badge}>已均摊</Text> : null}
      <Text style={[feeStyles.amount, fee.costFlag && styles.spread]}>{fee.amount}</Text>
    </View>
    {sharing === undefined ? null : <Text style={feeStyles.detail}>分摊到 {sharing}</Text>}
    {fee.remark ? <Text style={feeStyles.detail}>备注：{fee.remark}</Text> : null}
    <FeeImageList imgs={fee.imgs} />
  </DimPressArea>
);

const styles = StyleSheet.create({
  card: {
    ...bs.setMarginTop(16),
    ...bs.setPadding(24),
    ...bs.setBorderRadius(20),
    backgroundColor: color.background_page_common,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  tag: {
    ...f.h6,
    ...bs.setMarginLeft(12),
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(2),
    ...bs.setBorderRadius(6),
    overflow: 'hidden',
    color: '#158FEE',
    backgroundColor: '#E3F2FF',
  },
  gap: { flex: 1 },
  pictures: { columnGap: bs.setWidth(16).width },
  badge: {
    ...f.h6,
    ...bs.setMarginRight(12),
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(2),
    ...bs.setBorderRadius(6),
    overflow: 'hidden',
    color: color.text_green,
    backgroundColor: color.background_settle,
  },
  spread: { color: color.text_placeholder, textDecorationLine: 'line-through' },
});
