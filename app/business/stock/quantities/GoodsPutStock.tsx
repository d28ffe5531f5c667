/*
 * Lets the user enter quantities, costs, remarks and suppliers for a list of goods with one number
 * keyboard shared by all cards. The keyboard reports the level it is on, the level gives the
 * field, and the field's row decides which card is current and whose remark is shown. Edits run
 * through change, which updates a ref at once and the state for drawing. Submitting hands the
 * ref's goods to onEntered and then leaves, while the close button asks first.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { listen, sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { addToRemark, openAccumulator } from '@/base/common/components/VRNKeyboard2.0/openAccumulator';
import {
  GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE,
  type KeyItem,
  KeyType,
  VRNKeyboard,
} from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { ShortToast } from '@/base/common/components/VRNToast/ShortToast';
import { GoodsRemarkLink, LONGEST_GOODS_REMARK } from '@/common/component/form/remark/GoodsRemarkLink';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD } from '@/core/enums';
import { isDisabled } from '@/core/goodsState';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useOwnName } from '@/core/navigation/useOwnName';
import { isStallSaleMethodSelfSupport } from '@/core/saleType';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useSteady } from '@/core/useSteady';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { StockInGoodsItem } from '../models';
import { createCardFields, STOCK_KEYBOARD } from './cardFields';
import { enterFigure, readFigure, setPurchasePriceType } from './enterFigure';
import { type CardActions, cardHeight, GoodsCard } from './GoodsCard';
import { GoodsCardList } from './GoodsCardList';
import type { GoodsPutStockParams } from './GoodsPutStockParams';
import { isQuantity } from './inputType';

/**
 * Limits the results of the accumulator; figures typed straight into a field aren't checked
 * against it here.
 */
const HIGHEST_SUM = 9_999_999;

/** What holds for as long as the page is open. */
function readParams({ goodsList, index, stallSaleMethod, hasOwnSuppliers }: GoodsPutStockParams) {
  const isOwnStock = isStallSaleMethodSelfSupport(stallSaleMethod);
  // Also passed to enterFigure, so without it stored prices and amounts are neither shown nor
  // recalculated.
  const showCost = isOwnStock && checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS);
  const cards = createCardFields(goodsList, showCost);
  // Goods, lines and inputs become one flat list, whose order is the one the keyboard steps
  // through. Disabled goods keep their card but get no level: with the second of three disabled,
  // the keys go from row 0 to row 2.
  const fields = cards.flat(2).filter(({ row }) => !isDisabled(goodsList[row]));
  return {
    showCost,
    showSupplier: isOwnStock && hasOwnSuppliers,
    cards,
    heights: cards.map(({ length }) => cardHeight(length)),
    fields: new Map(fields.map((field) => [field.level, field])),
    levels: fields.map(({ level }) => level),
    firstLevel: cards[index]?.[0]?.[0]?.level,
  };
}

/** The goods as they are now: a key may come before the page is drawn with the one before. */
function useGoodsRows(goodsList: readonly StockInGoodsItem[]) {
  const [rows, setRows] = useState(goodsList);
  const latest = useRef(rows);
  const change = (row: number, edit: (goods: StockInGoodsItem) => StockInGoodsItem) => {
    // Starts from the ref and not from rows: two keys within one drawing would otherwise both edit
    // the same old goods, and the first would be lost. The other goods keep their identity, and
    // the caller's list isn't altered.
    latest.current = latest.current.map((goods, place) => (place === row ? edit(goods) : goods));
    setRows(latest.current);
  };
  // Handlers have to read latest; rows is for drawing and may be a key behind.
  return { rows, latest, change };
}

/** How much of each goods comes in, and what it costs. */
export function GoodsPutStock({ navigation, route }: ScreenProps<'GoodsPutStock'>) {
  const { params } = route;
  // Read once, so levels and heights stay the same while the page is open, even if the permissions
  // change.
  const [page] = useState(() => readParams(params));
  const { showCost, showSupplier, cards, fields, levels } = page;
  const { rows, latest, change } = useGoodsRows(params.goodsList);
  const [level, setLevel] = useState(page.firstLevel);
  const keyboard = useOwnName(STOCK_KEYBOARD);
  // The one place that sets the level. What listen returns serves as the effect's cleanup.
  useEffect(() => listen(keyboard, ({ touchLevel }) => setLevel(touchLevel)), [keyboard]);
  const field = fields.get(level ?? '');
  // Without an enabled field, as when the first goods are disabled or have no inputs, the goods
  // the page was opened with count as current.
  const row = field?.row ?? params.index;

  // Hands over the figures without leaving the page.
  useDeviceEvent('resetVrnStore', () => params.onInterrupted?.(latest.current));

  const { hasLeft, leave } = useLeave(navigation, { navMode: true });
  const submit = () => {
    // Another press after leaving must not hand the goods over twice.
    if (hasLeft.current) return;
    params.onEntered(latest.current);
    leave();
  };
  // Keeping is the same as submitting; dropping leaves without calling onEntered.
  const askBeforeLeaving = useLeaveQuestion({ value: rows, keep: submit, drop: leave });

  const changeRemark = (edit: (remark: string) => string) =>
    change(row, (goods) => ({ ...goods, remark: edit(goods.remark ?? '') }));

  const addUp = () => {
    if (!field || !isQuantity(field)) {
      ShortToast.show('仅支持数量、重量累加');
      return;
    }
    // Taken from the ref so that digits typed just before count. An empty field starts at 0; a
    // weight of 12 with 3.5 added comes back as 15.5 with the expression 12+3.5.
    const { value, expression } = readFigure(latest.current[field.row], field);
    openAccumulator({
      input: { value: value ?? 0, expression },
      field: { tag: keyboard, level: field.level },
      highest: HIGHEST_SUM,
      // Appends to the remark as it is at that moment, so 早市 becomes 早市；12+3.5=15.5.
      onPutRemark: (text) => changeRemark((remark) => addToRemark(remark, text, LONGEST_GOODS_REMARK)),
      onChange: (result, sum) =>
        change(field.row, (goods) => enterFigure(goods, field, { value: result, expression: sum }, showCost)),
    });
    // Nothing waits for the log.
    void reportLog(analyticEvent.ACCRUE_STORAGE);
  };
  // Other keys have no effect here; typed figures arrive through the enter action of the cards.
  const pressKey = ({ keyType }: KeyItem) => {
    if (keyType === KeyType.DEFAULT_SURE) submit();
    else if (keyType === KeyType.DEFAULT_ACCUMULATION) addUp();
  };

  // Goes to the first input of the card, and does nothing for goods without inputs.
  const focus = (next: number) => {
    const first = cards[next][0]?.[0];
    if (first) sendFocus(keyboard, first.level);
  };
  // Each action is told its row or field, so the same functions serve all cards.
  const actions: CardActions = {
    focus: useSteady(focus),
    enter: useSteady((entered, text) =>
      change(entered.row, (goods) => enterFigure(goods, entered, { value: text }, showCost)),
    ),
    priceBy: useSteady((priced, unitType) =>
      change(priced, (goods) => setPurchasePriceType(goods, unitType)),
    ),
    chooseSupplier: useSteady((next) => {
      // Brings the keyboard along to the card whose supplier is being chosen.
      if (next !== row) focus(next);
      navigatorTool.setProps({ navigation }).push('addBatchShipper', {
        stallSaleMethod: STALL_SALE_METHOD.self_support,
        managerType: STALL_SALE_MANAGE_TYPE.sale_goods,
        // Bound to the row that was pressed, whichever is current when the choice comes back.
        onChosen: (selectedSupplier) => change(next, (goods) => ({ ...goods, selectedSupplier })),
      });
    }),
  };

  // The level goes to the current card alone; the others get undefined and show no focus. The
  // remark below the list belongs to the current goods too.
  return (
    <PageContainer
      title="入库"
      leftItem={{
        title: '关闭',
        customContent: <Image source={img.closeBlack} style={styles.close} />,
        onPress: askBeforeLeaving,
      }}
      blockSideslipBack={askBeforeLeaving}
    >
      <View style={styles.page}>
        <GoodsCardList
          heights={page.heights}
          current={row}
          renderCard={(place) => (
            <GoodsCard
              goods={rows[place]}
              row={place}
              lines={cards[place]}
              focused={place === row ? level : undefined}
              showSupplier={showSupplier}
              {...actions}
            />
          )}
        />
        <View style={styles.remark}>
          <GoodsRemarkLink remark={rows[row]?.remark ?? ''} onChange={(text) => changeRemark(() => text)} />
        </View>
        <VRNKeyboard
          keyboradTag={STOCK_KEYBOARD}
          keyboardType={GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE}
          defaultSureText="完成入库"
          defaultTouchLevel={page.firstLevel}
          touchLevelList={levels}
          disenableAction={field && isQuantity(field) ? [] : [KeyType.DEFAULT_ACCUMULATION]}
          onKeyClickListener={pressKey}
        />
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  close: { ...bs.setSquareImageStyle(48), ...bs.setMargin(8) },
  page: { flex: 1, backgroundColor: '#E5E8EF' },
  remark: bs.setHeight(84),
});
