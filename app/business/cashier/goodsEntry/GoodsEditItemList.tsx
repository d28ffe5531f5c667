/*
 * Draws the cells of a goods line in rows of two, below the choices that hold for the whole line.
 * A CellListModel, made once for as long as the list is mounted, keeps the selection and asks for
 * a new drawing; it gets the current props after every drawing and starts anew when it is handed
 * another list object. Entered values and the next key reach it as events, taps through the cells.
 * Baskets go their own way: a picker with its own guards reads the shared configuration and
 * reports the chosen kind to the parent.
 */
import { useEffect, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { CELL_GAP, CELL_HEIGHT } from '@/common/component/business/goodsEntry/NumberCell';
import { bs } from '@/common/style/bs';
import type { ReturnCost } from '@/core/api/cashierApi';
import type { CashType } from '@/core/CashType';
import { executeOnce } from '@/core/executeOnce';
import { useLatest } from '@/core/useLatest';
import { isSameKey, type Key } from '@/login/config/roleGroup';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { ConfigData } from '../cart/ConfigData';
import { type GoodsEditItemModel, GoodsEditItemType } from '../cart/state';
import { showGoodsBasketModal4Cash } from './BasketPicker';
import { type BasketKind, getBasketConfigList } from './basketTypes';
import { CellListModel, type CellListSettings, withoutCarried } from './CellListModel';
import { BasketCell, EditCell, SwitchCell } from './EditCell';
import { useGoodsInputListener } from './goodsInputEvents';
import { LineChoices } from './LineChoices';
import { CostUnitMenu, hasCostUnitMenu, returnCostUnit } from './ReturnCostUnit';

export interface GoodsEditItemListProps extends CellListSettings {
  goodsNumberUnit?: string | null;
  selectedBasketType?: Key | null;
  selectedBasketName?: string | null;
  onBasketChange?: (basket: BasketKind) => void;
  returnGoodPrice?: ReturnCost;
  cashType?: CashType;
  isHideTruckWeight?: boolean;
  /** The goods never leave in baskets. */
  hideBasket?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * A row with the gap below it, in design units; useSelectedInView scales it to the screen before
 * it reckons.
 */
const ROW_HEIGHT = CELL_HEIGHT + CELL_GAP;

/**
 * Read afresh at every use, because the list may be empty at first and filled by a later load.
 */
const basketTypes = () => ConfigData.getIntance().basketConfigList;

/**
 * Keys may come as text or as numbers: '2' finds the kind whose basketType is 2. Until the kinds
 * are loaded, the result is undefined.
 */
const findBasket = (type: Key): BasketKind | undefined =>
  basketTypes().find(({ basketType }) => isSameKey(basketType, type));

/** The picker of one list of cells. Both guards belong to it, so that the next goods start afresh. */
function createBasketPicker() {
  // Shared by the first drawing and the taps, so a tap right after the list appears doesn't send a
  // second request.
  const load = executeOnce(() => void getBasketConfigList(), 3000);
  const pick = executeOnce((selected: Key, onChange?: (basket: BasketKind) => void) => {
    umAnalyticOnEvent('switchBasketOnGoodsCash');
    if (basketTypes().length === 0) {
      // The tap only starts another load. The picker doesn't open by itself when the answer comes;
      // the cashier has to tap again.
      load();
      Toast.show('筐子信息未加载，请稍后重试');
      return;
    }
    const options = basketTypes().map(({ basketName, basketType, basketUnitPrice }) => ({
      desc: basketName,
      value: basketType,
      price: basketUnitPrice,
    }));
    showGoodsBasketModal4Cash({
      defaultValue: selected,
      data: [{ key: 'basketType', type: 'multi', options }],
      // There is one group of options, so the first entry is the choice. It is tested with 'in'
      // and not by its value, because 0 is a valid basketType. The parent gets the whole kind,
      // price included, and hears nothing if the kind is no longer in the list.
      onChange: ([chosen]) => {
        const basket = chosen && 'value' in chosen && findBasket(chosen.value);
        if (basket) onChange?.(basket);
      },
    });
  }, 2000);
  return { load, pick };
}

/** The cells of a goods line. It keeps the selection and puts in what the keyboard and the scale send. */
export function GoodsEditItemList(props: GoodsEditItemListProps) {
  const { goodsEditItemModelList, returnGoodPrice, goodsKindType, goodsNumberUnit, hideBasket } = props;
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Only the props of the first drawing go in here; later ones come through the settings below.
  const [model] = useState(() => new CellListModel(props, redraw));
  const [basket] = useState(createBasketPicker);
  const latest = useLatest(props);

  // Has no dependencies on purpose, so the model never works with callbacks of an older drawing.
  // It must stand before the start effect: effects run in the order they are written, and start
  // needs the new settings.
  useLayoutEffect(() => {
    model.settings = props;
  });
  // Depends on the identity of the list. A cell put into the same array keeps the selection, while
  // a rebuilt array starts it again.
  useLayoutEffect(() => model.start(goodsEditItemModelList), [model, goodsEditItemModelList]);
  useGoodsInputListener(model.enter, model.next);
  useEffect(() => {
    if (!hideBasket && basketTypes().length === 0) basket.load();
  }, [basket, hideBasket]);

  // Made once, so that the memoized BasketCell doesn't get a new function with each drawing; the
  // props of the moment are read at the tap. A line without a kind opens at 0.
  const [changeBasket] = useState(() => () => {
    const { selectedBasketType, onBasketChange } = latest.current;
    basket.pick(selectedBasketType || 0, (chosen) => onBasketChange?.(chosen));
  });

  const cells = withoutCarried(goodsEditItemModelList);
  // The index is taken before hidden cells are filtered out, because the model counts that way. If
  // cell 1 is hidden, cell 2 keeps index 2 though it stands in place 1.
  const shown = [...cells.entries()].filter(([, cell]) => model.isShown(cell));
  // Halving the place gives the row: places 4 and 5 are both in row 2. With nothing selected, -1
  // >> 1 stays -1, which the hook ignores.
  const scroll = useSelectedInView(shown.findIndex(([index]) => index === model.selected) >> 1);

  const draw = (index: number, cell: GoodsEditItemModel) => {
    const { key, desc = '', type } = cell;
    const common = { model, index, name: key, desc };
    if (type === GoodsEditItemType.switch) {
      return <SwitchCell key={key} {...common} isOn={Boolean(cell.value)} />;
    }
    const number = {
      ...common,
      value: String(cell.value || 0),
      unit: cell.unit ?? '',
      isSelected: index === model.selected,
      isInput: type === GoodsEditItemType.input,
    };
    // The name saved with the line wins over the configured one, and the cell's own text comes
    // last. The unit moves into the text, as in 蓝筐(个), so the cell gets an empty unit.
    if (key === 'basketCount') {
      const name = props.selectedBasketName || findBasket(props.selectedBasketType || 0)?.basketName || desc;
      const text = number.unit ? `${name}(${number.unit})` : name;
      return <BasketCell key={key} {...number} desc={text} unit="" changeBasket={changeBasket} />;
    }
    if (key !== 'returnGood') return <EditCell key={key} {...number} />;

    const measure = {
      packKind: goodsKindType,
      numberUnit: goodsNumberUnit,
      unitType: cell.unitType,
      unitKey: cell.returnUnitKey,
      unitList: returnGoodPrice?.unitList,
    };
    // The measure is read from the cell at each drawing, so a change made in the cell shows only
    // after redraw. The menu is a new element each time, so this cell is drawn again even when its
    // values are the same.
    const menu = hasCostUnitMenu(measure) && <CostUnitMenu {...measure} cell={cell} onChange={redraw} />;
    return <EditCell key={key} {...number} unit={returnCostUnit(measure)} corner={menu} />;
  };

  return (
    <View style={[styles.list, props.style]}>
      <LineChoices
        model={model}
        rules={props.rules}
        ruleId={model.ruleId}
        packKind={Number(goodsKindType)}
        truckWeightOn={model.truckWeightOn}
        averageWeightOn={model.averageWeightOn}
        cashType={props.cashType}
        isHideTruckWeight={props.isHideTruckWeight}
      />
      <ScrollView {...scroll} style={styles.cells} contentContainerStyle={styles.content}>
        {shown.map(([index, cell], place) => {
          // A cell in an odd place was already drawn beside the one before it. With three cells
          // the second row gets an empty half, which keeps the last cell from stretching over the
          // full width.
          if (place % 2 === 1) return null;
          const beside = shown[place + 1];
          return (
            <View key={cell.key} style={styles.row}>
              {draw(index, cell)}
              {beside ? draw(...beside) : <View style={styles.empty} />}
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** Scrolls as little as it takes to show the row of the selected cell, on phones too small for all rows. */
function useSelectedInView(row: number) {
  const area = useRef<ScrollView>(null);
  // Kept in a ref, so that scrolling by hand doesn't draw the list again.
  const view = useRef({ top: 0, height: 0 });
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const { height: rowHeight } = bs.setHeight(ROW_HEIGHT);
    const top = row * rowHeight;
    // The smallest offset at which the whole row is visible. With rows of 100 and an area of 250,
    // row 3 starts at 300 and needs at least 400 - 250 = 150. From 0 the list scrolls to 150; row
    // 2 then needs between 50 and 200 and nothing moves.
    const lowest = top + rowHeight - height;
    if (row < 0 || height === 0) return;
    if (top < view.current.top) area.current?.scrollTo({ y: top, animated: true });
    else if (lowest > view.current.top) area.current?.scrollTo({ y: lowest, animated: true });
  }, [row, height]);
  return {
    ref: area,
    scrollEventThrottle: 50,
    alwaysBounceVertical: false,
    onScroll: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) => {
      view.current.top = nativeEvent.contentOffset.y;
    },
    // The height is state, unlike the offset: the effect has to run again once the area has been
    // measured or has changed its size.
    onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) =>
      setHeight(nativeEvent.layout.height),
  };
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  cells: { flex: 1 },
  content: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingTop(8) },
  row: { flexDirection: 'row', ...bs.setMarginBottom(CELL_GAP), gap: bs.setWidth(16).width },
  empty: { flex: 1 },
});
