/*
 * Lets the user replace the goods of one line in a spoken order. The column on the left settles
 * which entry is chosen, and the grid beside it shows that entry's goods, narrowed by a search
 * text that begins with the line's product name. A tap in the grid hands the goods to
 * selectAudioGoods with the line's index and then leaves the page. The removal of the page, by a
 * choice or by the back button, is what calls showModal, so the order line is changed before the
 * order comes back.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLatest } from '@/core/useLatest';
import { CashGoodsListView } from '../grid/CashGoodsListView';
import { entryKeyOf, ownCategoryOf } from '../grid/columnEntries';
import type { GridGoods } from '../grid/goodsList';
import type { AudioGoodsModel } from '../quickOrder/state';
import { addBatch } from './addBatch';
import { BatchListView } from './BatchListView';
import { GOODS_GROUND } from './ColumnCell';
import { ColumnsCover } from './ColumnsCover';
import { useGoodsColumns } from './useGoodsColumns';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SelectCashGood: SelectCashGoodParams;
  }
}

export interface SelectCashGoodParams {
  /** The order line whose goods are chosen anew. */
  goodInfo: AudioGoodsModel;
  /** Its place in the order. */
  index: number;
  /** Opens the order again. */
  showModal?: () => void;
  /**
   * Called before the page leaves. The unit is undefined when the goods were picked without one,
   * and the index is the one the page was opened with.
   */
  selectAudioGoods: (goods: GridGoods, unit: CashGoodsUnit | undefined, index: number) => void;
}

/** The menu of levels or units has to be gone before the order comes back. */
const MENU_TIME = 500;

/** Chooses the goods of a spoken order's line. */
export function SelectCashGood(props: ScreenProps<'SelectCashGood'>) {
  const { navigation } = props;
  const { goodInfo, index, showModal, selectAudioGoods } = props.route.params;
  const { entry, cashBatchKet, grid, refusal, setRefusal, choose, refresh } = useGoodsColumns();
  const [condition, setCondition] = useState(goodInfo.productName || '');
  const { hasLeft, leave: close } = useLeave(navigation, { navMode: true });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  // Keeps one identity over all renders, as it depends on nothing but the state setter.
  const cancelSearch = useCallback(() => setCondition(''), []);

  // A back press during the menu's delay also drops the waiting choice, so selectAudioGoods is not
  // called for it.
  const leave = () => {
    clearTimeout(timer.current);
    close();
  };
  const pick = (goods: GridGoods, unit?: CashGoodsUnit, isLevel?: true) => {
    // The timer is never set back to undefined, so after one delayed choice further taps are
    // ignored, even while the menu is still closing. Without this a quick double tap would change
    // the line twice.
    if (hasLeft.current || timer.current !== undefined) return;
    const finish = () => {
      selectAudioGoods(goods, unit, index);
      leave();
    };
    // A choice from a menu comes with a unit or as a level and waits 500 ms; plain goods opened no
    // menu and finish at once.
    if (unit || isLevel) timer.current = setTimeout(finish, MENU_TIME);
    else finish();
  };

  // Another page may come to lie above this one: the order comes back only when this one goes.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (navigation.isFocused()) showModal?.();
      }),
    [navigation, showModal],
  );

  // The text being searched for goes along as the name of the new goods, together with what
  // ownCategoryOf makes of the chosen entry.
  const addGoods = () =>
    navigatorTool.setProps(props).push('GoodsAdd', { addName: condition, ...ownCategoryOf(entry) });

  // The pieces below keep the functions that they got first, so these read what is current.
  const latest = useLatest({ pick, addGoods, props });
  const [clicks] = useState(() => ({
    pick: (...picked: Parameters<typeof pick>) => latest.current.pick(...picked),
    addGoods: () => latest.current.addGoods(),
    // The route may be known only after a popup was answered, so the props are read when the push
    // happens and not when the button was pressed.
    addBatch: () => addBatch((route) => navigatorTool.setProps(latest.current.props).push(route)),
  }));

  return (
    <PageContainer title="选择货品" leftItem={{ layout: 'back', title: '', onPress: leave }} showBottomLine>
      <View style={styles.body}>
        <BatchListView
          key={cashBatchKet}
          isSelectGoods
          batchRefreshSpeech
          onclickItem={choose}
          onRefused={setRefusal}
          addBatchClick={clicks.addBatch}
          addGoodClick={clicks.addGoods}
        />
        {entry && (
          <CashGoodsListView
            key={entryKeyOf(entry)}
            ref={grid}
            isSelectGoods
            batch={entry}
            condition={condition}
            showTip={!goodInfo.batchItemId}
            onSearch={setCondition}
            searchCancel={cancelSearch}
            onClickItem={clicks.pick}
          />
        )}
        {!entry && <ColumnsCover refusal={refusal} load={refresh} />}
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row', backgroundColor: GOODS_GROUND },
});
