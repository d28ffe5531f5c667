import { Image, StyleSheet, View } from 'react-native';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { isStopped } from '@/core/goodsState';
import type { StorageDetailGoods } from '../models';

export const GOODS_ACTION = { switchSale: 1, takeStock: 2, lostStock: 3 } as const;
export type GoodsAction = (typeof GOODS_ACTION)[keyof typeof GOODS_ACTION];

const countActions = [
  { value: GOODS_ACTION.takeStock, title: '盘点' },
  { value: GOODS_ACTION.lostStock, title: '报损' },
];

interface GoodsMenuProps {
  goods: StorageDetailGoods;
  /** Whether the stock may be counted. */
  canOperate: boolean;
  onSelect: (action: GoodsAction, goods: StorageDetailGoods) => void;
}

export const GoodsMenu = ({ goods, canOperate, onSelect }: GoodsMenuProps) => (
  <PopoverMenu
    veritalModel
    itemWidth={124}
    placement="auto"
    data={[
      ...(canOperate ? countActions : []),
      { value: GOODS_ACTION.switchSale, title: isStopped(goods) ? '开售' : '停售' },
    ]}
    onSelect={(value) => onSelect(value as GoodsAction, goods)}
  >
    <View accessibilityRole="button" accessibilityLabel={`操作${goods.productName}`} style={styles.more}>
      <Image source={img.iconMore} style={styles.icon} />
    </View>
  </PopoverMenu>
);

const styles = StyleSheet.create({
  more: { ...bs.setHeight(140), ...bs.rowCenterC },
  icon: bs.setSquareImageStyle(40),
});
