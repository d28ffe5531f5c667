/*
 * Shows the goods on sale as a searchable grid of two columns, from which one is chosen for an
 * order. The thunk writes the goods to the store and the page reads them from there, so goods that
 * were loaded earlier show while a new request runs. From the store they pass through the name
 * search and are then paired into rows. A tap opens the page that adds a line, and a long press
 * pins goods to the start or end, after which the list is loaded again.
 */
import { useCallback, useMemo, useState } from 'react';
import { Image, type ListRenderItemInfo, StyleSheet, Text, View } from 'react-native';
import type { GridGoods } from '@/business/cashier/grid/goodsList';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import { MiniListPage } from '../list/MiniListPage';
import { findByName } from './findByName';
import { MiniProductCell } from './MiniProductCell';
import { NoGoods } from './NoGoods';
import { ProductAction } from './ProductAction';
import { getRuleKey } from './rememberedRule';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** `callBack` hears of each line that was added. */
    MiniCashProduct: { callBack?: () => void };
  }
}

/**
 * The second place is missing in the last row when the number of goods is odd.
 */
type Pair = readonly [GridGoods, GridGoods?];

/**
 * Five goods make `Math.ceil(5 / 2)` = 3 rows: 0 and 1, 2 and 3, then 4 with `undefined`.
 */
const pairUp = (list: readonly GridGoods[]): Pair[] =>
  Array.from({ length: Math.ceil(list.length / 2) }, (_, row) => [list[row * 2], list[row * 2 + 1]]);

/**
 * A function, so that the key is worked out at each use and not fixed when the module is loaded.
 */
const tipKey = () => getLocalStorageKey('showTip');

function PinTip({ close }: { close: () => void }) {
  return (
    <View style={styles.tip}>
      <Text style={styles.tipText}>长按货品可以将常用货品排在前面</Text>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="关闭"
        style={styles.tipClose}
        onPress={close}
      >
        <Image source={img.closeBlack} style={styles.tipIcon} />
      </DimPressArea>
    </View>
  );
}

/** Chooses goods for the order that is changed. */
export function MiniCashProduct({ navigation, route }: ScreenProps<'MiniCashProduct'>) {
  const { callBack } = route.params;
  const dispatch = useAppDispatch();
  const goods = useAppSelector(({ miniProduct }) => miniProduct.cashProductList);
  // `data` and `refusal` only tell how the request went; the goods themselves come from the store.
  const { data, refusal, load } = useLoad(() => dispatch(ProductAction.getCashProductList()), [dispatch]);
  const isLoading = data === undefined && !refusal;
  // The home page has loaded some as a rule: they stand at once.
  const isEmpty = goods.length === 0;

  const [condition, setCondition] = useState('');
  // Read once on mount. Whatever text the note holds, the tip counts as closed.
  const [showTip, setShowTip] = useState(() => !notes.getText(tipKey()));
  // The state hides the tip now, the note keeps it hidden on later visits.
  const closeTip = () => {
    setShowTip(false);
    notes.setText(tipKey(), 'true');
  };
  // Searching comes before pairing, so that the hits move together without gaps between them.
  const rows = useMemo(() => pairUp(findByName(goods, condition)), [goods, condition]);

  // The remembered `calculationKey` is read at the tap, not while rendering, so it is the latest
  // one. The stable callback spares the memoized cells a render.
  const enter = useCallback(
    (chosen: GridGoods) =>
      navigatorTool.setProps({ navigation }).push('MiniCashGoodsAdd', {
        transitionType: 'forVertical',
        navMode: true,
        goods: { ...chosen, calculationKey: notes.getText(getRuleKey(chosen)) },
        callBack,
      }),
    [navigation, callBack],
  );
  // Nothing is moved on the page itself: the new order arrives with the reload. A refusal leaves
  // the grid as it was.
  const sort = useCallback(
    async ({ batchItemId }: GridGoods, top: boolean) => {
      // The request calls the id that the goods have on sale the product's.
      const reply = await apiService.productSort({ batchId: 0, productId: batchItemId, top });
      if (reply.code === 200) await load();
    },
    [load],
  );
  // `item &&` skips the empty place of an odd last row.
  const renderRow = useCallback(
    ({ item: pair }: ListRenderItemInfo<Pair>) => (
      <View style={styles.row}>
        {pair.map(
          (item) =>
            item && <MiniProductCell key={item.batchItemId} item={item} onPress={enter} onSort={sort} />,
        )}
      </View>
    ),
    [enter, sort],
  );

  // Loading and refusal are shown only while there are no goods, so a failed refresh doesn't cover
  // those from the store. The tip needs at least one row, because without goods there is nothing
  // to press. The text for an empty list waits until loading has ended; otherwise it would claim
  // too early that there are none.
  return (
    <MiniListPage
      title="选择货品"
      searchHint="请输入货品名称搜索"
      condition={condition}
      search={setCondition}
      isLoading={isEmpty && isLoading}
      refusal={isEmpty ? refusal : undefined}
      load={load}
      head={showTip && rows.length > 0 && <PinTip close={closeTip} />}
      contentContainerStyle={styles.grid}
      data={rows}
      keyExtractor={([left]) => String(left.batchItemId)}
      renderItem={renderRow}
      ListEmptyComponent={isLoading ? undefined : NoGoods}
      addTitle="加货品"
      add={() => navigatorTool.setProps({ navigation }).push('MiniAddProduct')}
    />
  );
}

const styles = StyleSheet.create({
  grid: bs.setPaddingVertical(16),
  row: { ...bs.rowSbC, ...bs.setPaddingHorizontal(32), ...bs.setMarginBottom(18) },
  tip: {
    ...bs.rowSbC,
    ...bs.setPaddingLeft(32),
    backgroundColor: color.background_refound,
  },
  tipText: { flex: 1, ...bs.setFont(28), color: color.tipTextOrangeColor },
  tipClose: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(18) },
  tipIcon: bs.setSquareImageStyle(28),
});
