/*
 * Fills the place of an empty grid with either a bare line of text, or a picture with a text and
 * perhaps one button. A search text ends in the bare line, unless goods are being selected: then
 * the picture comes without a button, whatever the text. In the remaining case buttonFor picks the
 * button from the stall's way of selling, the entry on show and the user's permissions, and a
 * press runs the callback of the host.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { VRNButton } from '@/common/component/button/VRNButton';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { STALL_SALE_TYPE } from '@/core/enums';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { isPad } from '@/platform/flags';
import type { ColumnEntry } from './columnEntries';

export interface EmptyGoodsProps {
  /** What has no goods. */
  batch: ColumnEntry;
  /** The text that no goods match. */
  condition: string;
  isSelectGoods: boolean;
  addGoodClick?: () => void;
  addBatchClick?: () => void;
  editBatchClick?: () => void;
}

/**
 * The first case that fits wins, so their order matters. Past the first one, a category with id 5
 * gets no button, a batch with id 7 gets 修改批次, and an entry with id -1 gets 新增批次.
 */
function buttonFor({ batch: { id, categoryId }, ...clicks }: EmptyGoodsProps) {
  const user = UserInfoManager.getInstance();
  const sellsByCategory =
    user.getShouJiJiJianBanVersion() || user.getStallSaleType() === STALL_SALE_TYPE.self_support_goods;
  // Without this permission the batch cases below still apply, so a stall that sells by category
  // can end up with a batch button.
  if (sellsByCategory && checkPermission(Permission.PERMISSION_GOODS_ADD)) {
    return { title: '新增货品', press: clicks.addGoodClick };
  }
  if (categoryId && categoryId !== -1) return undefined;
  if (id && id !== -1) {
    return checkPermission(Permission.PERMISSION_BATCHMANGEMENT_EDIT)
      ? { title: '修改批次', press: clicks.editBatchClick }
      : undefined;
  }
  return checkPermission(Permission.PERMISSION_BATCHMANGEMENT_ADD)
    ? { title: '新增批次', press: clicks.addBatchClick }
    : undefined;
}

/** Stands in the grid's place when it has no goods. */
export function EmptyGoods(props: EmptyGoodsProps) {
  const { condition, isSelectGoods } = props;
  if (condition && !isSelectGoods) return <Text style={[styles.text, styles.alone]}>未搜索到相关数据</Text>;
  const button = isSelectGoods ? undefined : buttonFor(props);
  return (
    <View style={styles.area}>
      <Image source={img.imgDefaultEmptyData} resizeMode="contain" style={styles.picture} />
      <Text style={styles.text}>{isSelectGoods ? '暂无货品' : '您还没有可售的货品，点击下方按钮新增吧'}</Text>
      {button && (
        <VRNButton
          title={button.title}
          theme="green"
          fontLevel={3}
          style={styles.button}
          onPress={button.press}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...bs.columnStartC, ...bs.setPaddingTop(60) },
  picture: bs.setSquareImageStyle(isPad ? 300 : 500),
  text: {
    ...bs.setFont(28),
    // Breaks the longest text between its two halves.
    ...bs.setMaxWidth(300),
    lineHeight: bs.setHeight(42).height,
    color: color.text_subtitle,
    textAlign: 'center',
  },
  alone: { ...bs.setMarginTop(160), alignSelf: 'center' },
  button: { ...bs.setWidth(280), ...bs.setHeight(88), ...bs.setMarginTop(40), ...bs.setBorderRadius(8) },
});
