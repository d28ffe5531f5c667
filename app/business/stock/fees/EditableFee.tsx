import { Image, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { readAddresses } from '@/common/component/form/pictures/PictureThumbnails';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { BatchFeeEntry } from '../models';
import { isHandedOver, isOfColleague } from './feeRights';
import { feeStyles } from './feeStyles';

interface EditableFeeProps {
  fee: BatchFeeEntry;
  /** Who shares it, where that can be chosen. */
  sharing?: string;
  edit: () => void;
  remove: () => void;
  chooseSuppliers: () => void;
}

const mayEdit = (): boolean => {
  const isAllowed = checkPermission(Permission.PERMISSION_EDIT_SETTLEMENT_FEE);
  if (!isAllowed) Toast.show('无权限操作');
  return isAllowed;
};

/** A fee of a stock-in that is being entered or changed. */
export function EditableFee({ fee, sharing, edit, remove, chooseSuppliers }: EditableFeeProps) {
  const isLocked = !isHandedOver(fee) && isOfColleague(fee);
  const pictures = readAddresses(fee.imgs);

  const pressRow = () => {
    if (!mayEdit()) return;
    if (isHandedOver(fee)) Toast.show('已交帐的费用无法修改');
    else if (isLocked) Toast.show('他人添加的费用无法修改');
    else edit();
  };

  return (
    <View style={styles.row}>
      {checkPermission(Permission.PERMISSION_DELETE_SETTLEMENT_FEE) && (
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel={`删除${fee.value}`}
          style={styles.bin}
          onPress={() => (isLocked ? Toast.show('他人添加的费用无法删除') : remove())}
        >
          <Image source={isLocked ? img.deleteGrayTrash : img.deleteRedTrash} style={styles.icon} />
        </DimPressArea>
      )}
      <DimPressArea accessibilityLabel={`修改${fee.value}`} style={styles.fee} onPress={pressRow}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={feeStyles.name}>
            {fee.value}
          </Text>
          {sharing === undefined ? null : (
            <DimPressArea
              accessibilityRole="button"
              hitSlop={8}
              style={styles.sharing}
              onPress={() => mayEdit() && chooseSuppliers()}
            >
              <Text style={styles.sharingText}>分摊到 {sharing}</Text>
              <Image source={img.changeSupplierPng} style={styles.change} />
            </DimPressArea>
          )}
          {fee.remark || pictures.length > 0 ? (
            <Text numberOfLines={2} style={feeStyles.detail}>
              备注：{fee.remark}
              {'[图片]'.repeat(pictures.length)}
            </Text>
          ) : null}
        </View>
        <Text style={feeStyles.amount}>{fee.amount}</Text>
        <Arrow style={styles.arrow} />
      </DimPressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  bin: { alignSelf: 'stretch', justifyContent: 'center', ...bs.setPaddingRight(24) },
  icon: bs.setSquareImageStyle(40),
  fee: { flex: 1, flexDirection: 'row', alignItems: 'center', ...bs.setPaddingVertical(28) },
  texts: { flex: 1, alignItems: 'flex-start', ...bs.setMarginRight(16) },
  sharing: { flexDirection: 'row', alignItems: 'center', ...bs.setMarginTop(12) },
  sharingText: { ...feeStyles.detail, marginTop: 0 },
  change: { ...bs.setSquareImageStyle(28), ...bs.setMarginLeft(8) },
  arrow: bs.setMarginLeft(8),
});
