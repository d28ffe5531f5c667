import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useAppSelector } from '@/core/store/hooks';
import { ShopDataHandle } from '../cart/ShopDataHandle';

/** The dot on what has goods in the cart. */
export function HaveProductMark({ haveProduct }: { haveProduct: boolean }) {
  return haveProduct ? <View testID="in-cart" style={styles.dot} /> : null;
}

/** Whether the cart holds goods of a batch or a category. */
export const useHaveProduct = (mapId: number | undefined): boolean =>
  useAppSelector(
    ({ shop }) =>
      mapId !== undefined && ShopDataHandle.check.shoppingCardContentMapHasBatch(shop.contentMap, mapId),
  );

const styles = StyleSheet.create({
  dot: { ...bs.setSquareImageStyle(16), ...bs.setBorderRadius(8), backgroundColor: color.background_orange },
});
