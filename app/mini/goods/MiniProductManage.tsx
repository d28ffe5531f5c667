/*
 * Lists the stall's goods with a search by name and opens the form for one of them or for new
 * goods. The list is loaded by the page itself and isn't kept in the store. Searching filters the
 * loaded rows without another request. Both a tap on a row and the add button go through `open`,
 * and the id alone decides whether the form changes or creates.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { DividerLine } from '@/common/component/display/DividerLine';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { FreeStallProduct } from '@/core/api/cashierApi';
import { isDisabled } from '@/core/goodsState';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLoad } from '@/core/useLoad';
import { MiniListPage } from '../list/MiniListPage';
import { shownList } from '../list/shownList';
import { findByName } from './findByName';
import { NoGoods } from './NoGoods';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /**
     * The route takes no params of its own.
     */
    MiniProductManage: object;
  }
}

/**
 * Disabled goods get a ribbon and a grey name but can still be opened, since the form is where
 * they are enabled again. The grey style comes after the normal one in the array and so overrides
 * its colour.
 */
const Row = ({ product, onPress }: { product: FreeStallProduct; onPress: () => void }) => {
  const isOff = isDisabled(product);
  return (
    <DimPressArea accessibilityRole="button" style={styles.row} onPress={onPress}>
      {isOff && <CornerRibbon text="停用" />}
      <Text numberOfLines={1} style={[styles.name, isOff && styles.off]}>
        {product.productName}
      </Text>
      <Image source={img.iconRightArrowGray} style={styles.arrow} />
    </DimPressArea>
  );
};

/** All goods of the stall, disabled ones too. */
export function MiniProductManage({ navigation }: ScreenProps<'MiniProductManage'>) {
  const products = useLoad(() => apiService.fetchFreeStallProductList());
  const [condition, setCondition] = useState('');
  // `Partial` allows the call with `{}`: the missing id makes the form create goods. For stored
  // goods `existLevel` goes along because the request for their detail needs it.
  const open = ({ id, existLevel }: Partial<FreeStallProduct>) =>
    navigatorTool.setProps({ navigation }).push('MiniAddProduct', { id, existLevel });

  // `shownList` is spread first, so the props written after it win. Until there is an answer,
  // `data` falls back to an empty list.
  return (
    <MiniListPage
      {...shownList(products)}
      title="货品管理"
      searchHint="请输入货品名称"
      condition={condition}
      search={setCondition}
      data={findByName(products.data ?? [], condition)}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Row product={item} onPress={() => open(item)} />}
      ItemSeparatorComponent={DividerLine}
      ListEmptyComponent={NoGoods}
      addTitle="加货品"
      add={() => open({})}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    ...bs.rowSbC,
    ...bs.setHeight(112),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  name: { flex: 1, ...bs.setFont(34), fontWeight: 'bold', color: color.text_main_color },
  off: { color: '#A6A6A6' },
  arrow: bs.setSquareImageStyle(36),
});
