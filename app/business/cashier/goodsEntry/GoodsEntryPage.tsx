/*
 * Joins the header, the cells and the number keyboard into one page around a GoodsEntry that the
 * caller owns. The entry is a plain object that changes in place, so each change made through the
 * page is followed by a redraw. The list reports the selected cell, the page hands it to the
 * keyboard panel, and typed values go from the panel to the list as events. Confirming checks the
 * cells, gets a missing return cost if one is needed, and then commits; the page closes only when
 * the commit reports success.
 */
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { getGoodsPackSimpleName } from '@/business/goods/units/packUnits';
import { GoodsInputHeader } from '@/common/component/business/goodsEntry/GoodsInputHeader';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { answerInTime } from '@/core/http/answerInTime';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import type { RouteName } from '@/core/navigation/routes';
import { useOwnName } from '@/core/navigation/useOwnName';
import { sound } from '@/core/sound';
import { useAppSelector } from '@/core/store/hooks';
import { cellValue } from '../cart/cells';
import { checkInputListValidate, type EnteredGoods } from '../cart/goodsInputItems';
import { type GoodsEditItemModel, GoodsEditItemType } from '../cart/state';
import { averageWeightOf } from './CellListModel';
import { ConnectedGoodsInputEditView, GOODS_VIEW, type GoodsInputPanel } from './ConnectedGoodsInputEditView';
import { GoodsEditItemList, type GoodsEditItemListProps } from './GoodsEditItemList';
import type { GoodsEntry } from './GoodsEntry';
import type { WebPageParams } from './LastPriceLine';

/**
 * Goods stays generic so that commit gets the entry with the caller's own goods type.
 */
interface GoodsEntryPageProps<Goods extends EnteredGoods> {
  page: PageProps;
  entry: GoodsEntry<Goods>;
  /** Hands the line to the cart and calls back once it is there. */
  commit: (entry: GoodsEntry<Goods>, onSuccess: () => void) => void;
  /**
   * Runs after the page has begun to close, and not at all if the commit doesn't succeed.
   */
  onCommitted?: () => void;
  /** Fills in what is known of earlier sales. */
  prepare?: () => Promise<boolean>;
  /** The page below on which the goods were chosen, if it is done with once the line is in the cart. */
  picker?: RouteName;
  cellList?: Pick<GoodsEditItemListProps, 'clickItemByRule' | 'hideBasket'>;
  style?: StyleProp<ViewStyle>;
}

/** The page on which a goods line is typed: what it is about, its cells and the keyboard. */
export function GoodsEntryPage<Goods extends EnteredGoods>(props: GoodsEntryPageProps<Goods>) {
  const { page, entry, commit, onCommitted, prepare, picker } = props;
  // Taken from the entry at each drawing, because a change of rule or of a weight switch replaces
  // the array.
  const { goods, cells } = entry;
  const cashType = useAppSelector(({ shop }) => shop.cashType);
  const isHideTruckWeight = useAppSelector(({ shop }) => shop.isHideTruckWeight);
  // A first guess for the first drawing; the list reports its own choice through select.
  const [selected, setSelected] = useState<GoodsEditItemModel | null>(cells[0] ?? null);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const panel = useRef<GoodsInputPanel>(null);
  const hasLeft = useHasLeft();
  const { send } = useSending();
  // Built from the same tag as in the panel, so that the focus sent in select reaches the panel's
  // hidden field.
  const keyboard = useOwnName(GOODS_VIEW);

  // The same functions for each drawing: with them, what a key doesn't change isn't drawn for it.
  const [{ leave, close, gotoWebPage }] = useState(() => {
    const leave = (lowest?: RouteName) => {
      // Set before navigating, so that a key pressed or an answer received while the page closes
      // no longer adds anything.
      hasLeft.current = true;
      if (lowest) navigatorTool.closeThrough(page, lowest, { navMode: true });
      else navigatorTool.close(page, { navMode: true });
    };
    return {
      leave,
      // Wrapped, so that an argument passed by the header can't be taken for the lowest page to
      // close.
      close: () => leave(),
      gotoWebPage: (params: WebPageParams) => navigatorTool.setProps(page).push('PublicWeb', { ...params }),
    };
  });

  const open = useEffectEvent(async () => {
    Keyboard.dismiss();
    if (cells.length > 0) sound.speech(`${goods.productName}:${getGoodsPackSimpleName(goods.packKind)}`);
    // Without prepare, or when it yields false, there is nothing new to show. Otherwise redraw
    // shows the new values in the cells, and takeCellValue makes the hidden field read its cell
    // again. That field is memoized and would go on from the old number.
    if (!(await prepare?.())) return;
    redraw();
    panel.current?.takeCellValue();
  });
  // Asked for when the page opens and once more on confirming if the first answer brought nothing.
  // Goods without a unit are asked for without a unitKey.
  const fetchReturnCost = () =>
    apiService.getReturnProductCost({
      productId: goods.batchItemId ?? '',
      batchId: goods.batchId ?? 0,
      unitKey: entry.unit ? String(entry.unit.key) : undefined,
    });
  const takeReturnCost = (result: Awaited<ReturnType<typeof fetchReturnCost>>) => {
    // A failed answer leaves the entry untouched, so lacksReturnCost stays true and confirming can
    // tell. When a cost is already there, a later answer only renews entry.returnCost and doesn't
    // overwrite the cell.
    if (result.code !== 200) return;
    entry.receiveReturnCost(result.data ?? {});
    redraw();
  };
  // The two requests run side by side; neither the earlier sales nor the cost waits for the other.
  const start = useEffectEvent(() => {
    void open();
    if (entry.hasReturnCost) void fetchReturnCost().then(takeReturnCost);
  });
  // Runs once for the page. As start is an effect event, it reads current props without being a
  // dependency that would repeat the requests.
  useEffect(() => start(), []);

  const select = (cell: GoodsEditItemModel) => {
    // Whoever taps the selected cell again wants to type it anew.
    if (cell === selected) sendFocus(keyboard, 0);
    else setSelected(cell);
  };

  // The order matters: a page that has been left does nothing, a wrong entry shows its message and
  // stays open, and only then is the cost looked at.
  const confirm = () => {
    if (hasLeft.current) return;
    // Reads entry.cells and not the cells of this drawing, so the check sees the array that commit
    // will get.
    const { error } = checkInputListValidate(entry.cells);
    if (error) {
      Toast.show(error.msg);
      return;
    }
    const add = () =>
      commit(entry, () => {
        // Without a picker this closes just this page; with one, the pages down to and including
        // the picker go too.
        leave(picker);
        onCommitted?.();
      });
    // True only for returns into the stall's own stock whose cost hasn't arrived. Any other line
    // is added at once, without waiting.
    if (entry.lacksReturnCost) void send(() => addWithCost(add));
    else add();
  };

  /** Without their cost the goods would come back into the stock for nothing, and nobody would see it. */
  const addWithCost = async (add: () => void) => {
    // takeReturnCost also deals with an answer that failed, so the code below needs to ask only
    // the entry.
    takeReturnCost(await answerInTime(fetchReturnCost));
    // The wait gives the cashier time to close the page or open another one above it. In both
    // cases neither the question nor the commit may follow.
    if (hasLeft.current || !page.navigation.isFocused()) return;
    // With the cost still missing, the cashier decides: add runs only if the question is
    // confirmed. Otherwise the line stays on the page as typed.
    if (entry.lacksReturnCost) {
      Modal.showConfirmModal({ message: '未能获取货品成本，仍要退货吗？', pressConfirm: add });
    } else add();
  };

  // Wraps a change of the entry so that a redraw follows, which React wouldn't do for a plain
  // object. After entry.switchTruckWeight(true) the next drawing passes a new array and the list
  // starts its selection again; after changeBasket the array is the same and the selection stays.
  const changed =
    <Value,>(change: (value: Value) => void) =>
    (value: Value) => {
      change(value);
      redraw();
    };

  return (
    <PageContainer hideHeader navigation={page.navigation}>
      <View style={[styles.page, props.style]}>
        <GoodsInputHeader goods={goods} close={close} />
        <GoodsEditItemList
          {...props.cellList}
          goodsEditItemModelList={cells}
          rules={entry.rules}
          defaultRule={entry.ruleId}
          goodsKindType={goods.packKind}
          packWeight={goods.packWeight}
          goodsNumberUnit={goods.numberUnit}
          defaultEnableTruckWeight={entry.truckWeightOn}
          defaultNonFixedProductSupportPackWeight={entry.averageWeightOn}
          rulesChange={changed((id) => entry.changeRule(id))}
          enableTruckWeightChange={changed((on) => entry.switchTruckWeight(on))}
          nonFixedProductSupportPackWeightChange={changed((on) => entry.switchAverageWeight(on))}
          clickInputItem={select}
          selectedBasketType={goods.basketType}
          selectedBasketName={goods.basketName}
          onBasketChange={changed((basket) => entry.changeBasket(basket))}
          returnGoodPrice={entry.returnCost}
          cashType={cashType}
          isHideTruckWeight={isHideTruckWeight}
          getFeidingzhuangAvg={(average) => panel.current?.setFeiDingZhuangAvg(average)}
        />
        <ConnectedGoodsInputEditView
          ref={panel}
          isShow={cells.some(({ type }) => type === GoodsEditItemType.input)}
          currentInputItem={selected}
          goods={goods}
          returnGoodPrice={entry.returnCost}
          completeClick={confirm}
          gotoWebPage={gotoWebPage}
          remark={String(cellValue(cells, 'remark', ''))}
          avageWeight={averageWeightOf(cells)}
        />
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.background_white_common } });
