/*
 * Lets the user pick goods from the catalogue and hands them to `onChosen`. All picks live in one
 * map, `picked`, which starts with the goods of the batch or is filled later with the supplier's
 * last goods; the ticks, the marked classes and the count are derived from it. Changes go through
 * updater functions, so a late answer and a press don't overwrite each other. The `tag` of the
 * params decides where the picks start and which pages close at the end.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { SearchButton } from '@/base/common/components/VRNSearch/SearchButton';
import { SearchNavBar } from '@/base/common/components/VRNSearch/SearchNavBar';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { GoodsClassList } from '@/business/goods/manage/GoodsClassList';
import { GoodsList } from '@/business/goods/manage/GoodsList';
import type { ProductVO } from '@/business/goods/models';
import { ALL_GOODS, createGoodsFilter, requestGoodsRecommendCharList } from '@/business/goods/requests';
import { BottomButton } from '@/common/component/button/VRNButton';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { askWithoutLastGoods } from '../entry/useLastGoods';
import { requestGetLastBatchProducts } from '../requests';
import { goodsIdOf, takeLastGoods } from '../stockIn/stockInRows';
import { ChoiceRow } from './ChoiceRow';
import type { GoodsSelectParams } from './GoodsSelectParams';
import { drop, isLocked, pick, shownGoods, startWith, takeCatalogueGoods } from './pickedGoods';

/** The supplier whose last goods are picked at once. "无货主" has brought none. */
const supplierToRepeat = (params: GoodsSelectParams): number =>
  params.tag === 'SaleGoodAdd' && params.enableFillLastProducts ? params.supplier.personId : 0;

/** The goods that come in, from the stall's catalogue. */
export function GoodsSelect(props: ScreenProps<'GoodsSelect'>) {
  const { params } = props.route;
  const { stallSaleMethod } = params;
  // `hasLeft` is a ref, so the late answer and a second press see its current value and not that
  // of an old render.
  const { hasLeft, leave } = useLeave(props.navigation, { navMode: true });
  // Read once, when the page opens. Disabled goods of the batch are in the map as well, though
  // `shownGoods` leaves them out.
  const [picked, setPicked] = useState(() =>
    startWith(params.tag === 'SaleBatchAdd' ? params.goodsList : []),
  );
  const [condition, setCondition] = useState('');
  const [classId, setClassId] = useState(ALL_GOODS.categoryId);
  // Built with an empty condition, so the characters depend on class and sale method alone and
  // aren't loaded again with each search.
  const { data: characters } = useLoad(
    () => requestGoodsRecommendCharList(createGoodsFilter(classId, '', undefined, stallSaleMethod)),
    [classId, stallSaleMethod],
  );

  // 0 means there is nothing to repeat: another tag, the switch is off, or `NO_SUPPLIER`, whose
  // `personId` is 0. Then nothing is requested and nothing awaited.
  const repeated = supplierToRepeat(params);
  /** Until the answer is there, or the client has told why there is none. */
  const [awaitsLastGoods, setAwaits] = useState(repeated !== 0);
  useEffect(() => {
    const pickLastGoods = async () => {
      const reply = await requestGetLastBatchProducts(repeated, STALL_SALE_MANAGE_TYPE.sale_goods, false);
      // An answer that comes after leaving must not show its toast over another page.
      if (hasLeft.current) return;
      setAwaits(false);
      // Comes after `setAwaits(false)`, so after a failed request "选好了" goes on without asking.
      if (reply.code !== 200) return;
      // Goods picked while waiting are kept, and the last goods follow them. With 3 picked and 1
      // and 3 in the answer, the order becomes 1, 3: the known 3 keeps its entry and moves to the
      // end.
      if (reply.data.length === 0) Toast.show('该货主无上次货品');
      else setPicked((before) => takeLastGoods(reply.data, false).reduce(pick, before));
    };
    if (repeated !== 0) void pickLastGoods();
  }, [repeated]);

  const confirm = () => {
    // A second press while the page closes would hand the goods over twice.
    if (hasLeft.current) return;
    // All entries in the order of picking, with the disabled ones that the count leaves out. A
    // batch would lose those if `shown` were handed over instead.
    const goods = [...picked.values()];
    if (params.tag === 'SaleBatchAdd') {
      params.onChosen(goods);
      leave();
    } else {
      // Set by hand, because this branch closes through `goBackTo` and not through `leave`.
      hasLeft.current = true;
      params.onChosen(goods.map((row) => ({ ...row, selectedSupplier: params.supplier })));
      // The page on which the supplier was chosen has done its work, too.
      navigatorTool.goBackTo(props, ['SaleGoodAdd'], { navMode: true });
    }
  };

  // Hands over the picks without closing the page or setting `hasLeft`. Goods of a single supplier
  // aren't handed over here.
  useDeviceEvent('resetVrnStore', () => {
    if (params.tag === 'SaleBatchAdd') params.onInterrupted?.([...picked.values()]);
  });

  /** New goods are among them, whatever was searched for. */
  const showAll = useSteady(() => {
    // Both have to be reset: a condition or a class left in place could still hide the new goods.
    setCondition('');
    setClassId(ALL_GOODS.categoryId);
  });

  // Looks into `before` and not into `picked`, so two quick presses pick and drop again. The
  // fallback to 0 is the one that `pickedGoods` uses for its keys, so both find the same entry.
  // Its steady identity lets `ChoiceRow` skip redrawing.
  const toggle = useSteady((goods: ProductVO) =>
    setPicked((before) =>
      before.has(goodsIdOf(goods) ?? 0) ? drop(before, goods) : pick(before, takeCatalogueGoods(goods)),
    ),
  );
  // Changes with `picked`, which gives the list a new `renderItem` after every pick; `memo` then
  // spares the rows whose tick is the same.
  const drawRow = useCallback(
    (goods: ProductVO) => {
      // The lock is read from the picked entry and not from the goods of the catalogue, since it
      // belongs to the batch.
      const known = picked.get(goodsIdOf(goods) ?? 0);
      return (
        <ChoiceRow goods={goods} isPicked={known !== undefined} isLocked={isLocked(known)} onPress={toggle} />
      );
    },
    [picked, toggle],
  );

  const shown = useMemo(() => shownGoods(picked), [picked]);
  // One entry for each shown goods, repeats included: goods of the classes 4, 4 and none give [4,
  // 4, 0].
  const classes = useMemo(() => shown.map(({ categoryId }) => categoryId ?? 0), [shown]);
  // Shared by the button and the bar, so both set the same condition.
  const search = { data: characters ?? [], placeholder: '搜货品', onSearch: setCondition };
  return (
    <PageContainer
      title="选择货品"
      showBottomLine
      leftItem={{
        title: '关闭',
        customContent: <Image source={img.closeBlack} style={styles.close} />,
        onPress: leave,
      }}
      rightItem={{ customContent: <SearchButton {...search} singleSearch /> }}
      customHeaderContent={
        condition ? (
          <SearchNavBar {...search} defaultValue={condition} cancel={() => setCondition('')} />
        ) : undefined
      }
    >
      <View style={styles.columns}>
        <GoodsClassList
          currentClassId={classId}
          selectedClass={classes}
          onItemClick={({ categoryId }) => setClassId(categoryId)}
        />
        <GoodsList
          type="goodsSelect"
          saleType={stallSaleMethod}
          {...{ classId, condition }}
          renderItem={drawRow}
          onNewGoods={showAll}
          onGoodsItemClick={(goods) => setPicked((before) => pick(before, takeCatalogueGoods(goods)))}
        />
      </View>
      <BottomBar>
        <Text style={styles.count}>
          已选
          <Text testID="picked-count" style={styles.number}>
            {shown.length}
          </Text>
          种
        </Text>
        <BottomButton
          title="选好了"
          style={styles.confirm}
          onPress={() => (awaitsLastGoods ? askWithoutLastGoods(confirm) : confirm())}
        />
      </BottomBar>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  close: { ...bs.setSquareImageStyle(48), ...bs.setMargin(8) },
  columns: { flex: 1, flexDirection: 'row', backgroundColor: color.background_page_common },
  count: { ...bs.setFont(32), color: color.text_main_color },
  number: { fontWeight: '700', color: color.text_green },
  confirm: bs.setWidth(328),
});
