/*
 * Puts the counter page together: buyers in the header, the column beside the goods of the chosen
 * entry, and the cart's total below. The hook for the columns supplies the entry, the refusal and
 * the functions to choose and to load again; until an entry exists a cover lies over everything. A
 * press on goods opens the page that adds them, and coming back through its callback ends the
 * search. The handlers stay the same between renders and read the current props and entry through
 * a ref when they run.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContainer } from '@/common/component/page/PageContainer';
import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { CashType } from '@/core/CashType';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLatest } from '@/core/useLatest';
import { configManager } from '@/login/config/configManager';
import { CashGoodsListView } from '../grid/CashGoodsListView';
import { entryKeyOf, ownCategoryOf } from '../grid/columnEntries';
import type { GridGoods } from '../grid/goodsList';
import { addBatch } from './addBatch';
import { BatchListView } from './BatchListView';
import { CashHomeBottom } from './CashHomeBottom';
import { CashHomeBuyerBar } from './CashHomeBuyerBar';
import { GOODS_GROUND } from './ColumnCell';
import { ColumnsCover } from './ColumnsCover';
import { useGoodsColumns } from './useGoodsColumns';

const VERTICAL = { transitionType: 'forVertical', navMode: true } as const;

/** The counter: the stall's goods on the way into the cart of one of up to three buyers. */
export function CashHome(props: PageProps<RouteParams['CashHome']>) {
  const dispatch = useAppDispatch();
  const { entry, cashBatchKet, column, grid, refusal, setRefusal, choose, refresh } = useGoodsColumns(
    props.route.params?.column,
  );
  const [condition, setCondition] = useState('');
  const isOffline = useAppSelector(({ netWorkErrorReducer }) => netWorkErrorReducer.isShowNoInternetError);

  // The pieces below keep the functions that they got first, so these read what is current.
  const page = useLatest({ props, entry });
  // The props are handed over right before each navigation, so a handler made in the first render
  // still navigates with the latest ones.
  const tool = useCallback(() => navigatorTool.setProps(page.current.props), []);

  const cancelSearch = useCallback(() => setCondition(''), []);

  // The lazy initialiser wraps the function once. Wrapping it in each render would give every
  // render a guard of its own, with no memory of the press before.
  const [gotoGoodsEditPage] = useState(() =>
    executeOnce(async (goods: GridGoods, unit?: CashGoodsUnit) => {
      // Both settings are read side by side, and the page opens only when both have come; if
      // either read fails, nothing is pushed.
      const [enableTruckWeight, nonFixedProductSupportPackWeight] = await Promise.all([
        configManager.getLocalEnableTruckWeight(),
        configManager.getLocalNonFixedProductSupportPackWeight(goods.packKind),
      ]);
      // The price of a chosen unit replaces the one of the goods: goods at 5 with a unit at 8 are
      // passed on at 8. Without a unit the goods keep their own price.
      tool().push('CashGoodsAdd', {
        ...VERTICAL,
        goods: { ...goods, ...(unit ? { unitPrice: unit.price } : undefined) },
        unit,
        enableTruckWeight,
        nonFixedProductSupportPackWeight,
        callBack: cancelSearch,
      });
    }, 1000),
  );

  const addGoodClick = useCallback(() => tool().push('GoodsAdd', ownCategoryOf(page.current.entry)), [tool]);
  const addBatchClick = useCallback(() => addBatch((route) => tool().push(route)), [tool]);
  const editBatchClick = useCallback(
    () => tool().push('SaleBatchAdd', { tag: 'edit', uuid: page.current.entry?.uuid ?? '' }),
    [tool],
  );

  // The cart is pushed only if its route is not there yet. Otherwise this page closes, so that
  // cart and counter do not pile up in turns.
  const jumpCard = useCallback(() => {
    if (navigatorTool.pageRouteNameIndex('ShopCar') < 0) tool().push('ShopCar');
    else navigatorTool.close(page.current.props);
  }, [tool]);

  // Runs as a thunk to read the shop's state at the moment of the press, without subscribing the
  // page to it.
  const goBack = useCallback(
    () =>
      dispatch((_, getState) => {
        const { isEditMemo, cashType } = getState().shop;
        // Any one of the three is enough: an edit, a return, or an order's details among the open
        // routes. Then just this page closes instead of going home.
        const cameFromOrder =
          isEditMemo ||
          cashType === CashType.returnGood ||
          navigatorTool.pageRouteNameIndex('OrderDetail') >= 0;
        if (cameFromOrder) navigatorTool.close(page.current.props, { navMode: true });
        else navigatorTool.goHome(page.current.props, { navMode: true });
      }),
    [dispatch],
  );

  // The keys force fresh lists: a new cashBatchKet remounts the column, another entry the goods.
  // The search text lives in this component, so a remount alone does not clear it. The column is
  // mounted even under the cover, since it reports the refusal that the cover shows; the cover
  // comes last to lie on top.
  return (
    <PageContainer
      title="开单"
      customHeaderContent={<CashHomeBuyerBar navigation={props.navigation} onCloseClick={goBack} />}
      showBottomLine
      isShowNoInternetError={isOffline}
    >
      <View style={styles.page}>
        <View style={styles.body}>
          <BatchListView
            key={cashBatchKet}
            asked={column}
            batchRefreshSpeech
            onclickItem={choose}
            onRefused={setRefusal}
            addBatchClick={addBatchClick}
            addGoodClick={addGoodClick}
          />
          {entry && (
            <CashGoodsListView
              key={entryKeyOf(entry)}
              ref={grid}
              batch={entry}
              condition={condition}
              onSearch={setCondition}
              searchCancel={cancelSearch}
              onClickItem={gotoGoodsEditPage}
              addGoodClick={addGoodClick}
              addBatchClick={addBatchClick}
              editBatchClick={editBatchClick}
            />
          )}
        </View>
        <CartTotal jumpCard={jumpCard} />
        {!entry && <ColumnsCover refusal={refusal} load={refresh} />}
      </View>
    </PageContainer>
  );
}

/**
 * The totals are selected here rather than in the page, so that a change of them does not by
 * itself render the column and the goods again.
 */
function CartTotal({ jumpCard }: { jumpCard: () => void }) {
  return (
    <CashHomeBottom
      goodKindNumber={useAppSelector(({ shop }) => shop.goodsKindNumber)}
      orderSaleAmount={useAppSelector(({ shop }) => shop.orderSaleAmount)}
      orderDepositAmount={useAppSelector(({ shop }) => shop.orderDepositAmount)}
      jumpCard={jumpCard}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flex: 1, flexDirection: 'row', backgroundColor: GOODS_GROUND },
});
