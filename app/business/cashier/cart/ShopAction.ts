import type { InSaleBatch } from '@/business/stock/models';
import type { CartRecord } from '@/core/api/cashierApi';
import { CashType } from '@/core/CashType';
import { num } from '@/core/num';
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { ShopLocalAction } from '../checkout/ShopLocalAction';
import type { AudioGoodsModel } from '../quickOrder/state';
import { initializationLocalCashBuyerData, initTemporaryBuyerData } from './buyerData';
import type { BaseBuyerModel } from './buyerModel';
import { ConfigData } from './ConfigData';
import { getTimestampForLog, isOrderEditingCart } from './cartIdentity';
import { feeOfBuyer, updateLocalShopDataAction, updateShopModelWithData } from './cartUpdates';
import { clearCounter, openParkedCart } from './changeCart';
import { fetchGoodsArrayWithGoods, withGoodsLines } from './contentMap';
import { fetchGrossWeightValueWithItemList } from './goodsEditItemUtil';
import type { EnteredGoods } from './goodsInputItems';
import { correctTruckWeight } from './lastGoodsGrossWeight';
import { canMerge, findHeldLine, mergedLine, shopGoodsModelMergeCompare } from './mergeLines';
import {
  calculate,
  calculateRequest,
  type FailureCallback,
  isPricing,
  priceLines,
  type SuccessCallback,
  withoutGoods,
} from './pricing';
import { updateShopModelWithData as rebuildCart } from './rebuildCart';
import { createShopGoodsModelWithGoodsModel } from './ShopDataHandle';
import { shopDB } from './shopDB';
import { type GoodsEditItemModel, SHOP_ACTION_TYPES, type ShopGoodsModel, type ShopModel } from './state';
import { forgetSubmissions } from './submissionToken';
import {
  type CalculationItem,
  fetchRequestGoodsArrayFromContentMap,
  fetchRequestModelWithShopGoodsModel,
  returnCostOf,
} from './wireForm';

type RuleId = string | number | null | undefined;
type Items = GoodsEditItemModel[];
type Pricing = AppThunk<Promise<void>>;

/** The cart's lines as they are sent. */
const sentLines = (): AppThunk<CalculationItem[]> => (_dispatch, getState) =>
  fetchRequestGoodsArrayFromContentMap(getState().shop.contentMap);

/** A line that was never priced: an id that came with the goods is none of the cart's. */
const createLine = (goods: EnteredGoods, items: Items, ruleId: RuleId): ShopGoodsModel => ({
  ...createShopGoodsModelWithGoodsModel(goods, items, ruleId),
  id: undefined,
});

/**
 * The cart's lines as they are sent once `line` is among them: in the place of `old`, if there is one, and merged
 * with the lines that equal it, if the stall wants that. Nothing when the line would only go to the end.
 */
const mergedOrReplaced =
  (line: ShopGoodsModel, old?: ShopGoodsModel): AppThunk<CalculationItem[] | undefined> =>
  (_dispatch, getState) => {
    const { contentMap, cashType } = getState().shop;
    const others = (fetchGoodsArrayWithGoods(contentMap, line) ?? []).filter((held) => held !== old);
    // The cost that was just typed counts, not the one that the line came with.
    const candidate = { ...line, ...returnCostOf(line) };
    const isReturn = cashType === CashType.returnGood;
    const equalLines =
      configManager.getEnableMergeProcess() && canMerge(line)
        ? others.filter((held) => shopGoodsModelMergeCompare(held, candidate, isReturn))
        : [];
    if (equalLines.length === 0 && !old) return undefined;
    const changed = equalLines.length > 0 ? mergedLine(candidate, equalLines) : line;
    const lines = [...others.filter((held) => !equalLines.includes(held)), changed];
    return fetchRequestGoodsArrayFromContentMap(withGoodsLines(contentMap, line, lines));
  };

/** The total with another fee on the whole order. */
const saleAmountWithFee = ({ orderSaleAmount, chargeOrderFree }: ShopModel, fee: number): number =>
  Math.max(0, num.plus(num.minus(orderSaleAmount, feeOfBuyer(chargeOrderFree)), feeOfBuyer(fee)));

/** Every change of the open cart. What changes lines has the backend price the whole cart. */
export const ShopAction = {
  addGoods:
    (goods: EnteredGoods, items: Items, ruleId?: RuleId, onSuccess?: SuccessCallback): Pricing =>
    async (dispatch) => {
      const line = createLine(goods, items, ruleId);
      const merged = dispatch(mergedOrReplaced(line));
      if (merged) await dispatch(calculate(merged, null, true, onSuccess));
      else await dispatch(calculate(dispatch(sentLines()), line, true, onSuccess));
    },

  /** The lines of a spoken order, in one pricing. */
  addAudioGoods:
    (goodsList: AudioGoodsModel[], onSuccess?: SuccessCallback, onFailure?: FailureCallback): Pricing =>
    (dispatch) => {
      const added = goodsList.map((goods) =>
        fetchRequestModelWithShopGoodsModel(
          createLine(goods, goods.goodsInputItemModelList ?? [], goods.calculate),
        ),
      );
      return dispatch(ShopAction.calculate4Batch(dispatch(sentLines()), added, onSuccess, onFailure));
    },

  updateGoods:
    (line: ShopGoodsModel, items: Items, ruleId?: RuleId, onSuccess?: SuccessCallback): Pricing =>
    async (dispatch, getState) => {
      const held = findHeldLine(fetchGoodsArrayWithGoods(getState().shop.contentMap, line), line);
      const edited: ShopGoodsModel = {
        // With the units and the basket that were chosen just now.
        ...line,
        id: (held ?? line).id,
        order: (held ?? line).order,
        productInputInfoList: items,
        calculationKey: ruleId || line.calculationKey,
      };
      const list = dispatch(mergedOrReplaced(edited, held));
      const onPriced = () => {
        correctTruckWeight(held ?? line, fetchGrossWeightValueWithItemList(items) || line.tareWeight);
        onSuccess?.();
      };
      if (list) await dispatch(calculate(list, null, true, onPriced));
      else await dispatch(calculate(dispatch(sentLines()), edited, true, onPriced));
    },

  deleteShopGoods:
    (line: ShopGoodsModel, onSuccess?: SuccessCallback): Pricing =>
    (dispatch, getState) => {
      const held = findHeldLine(fetchGoodsArrayWithGoods(getState().shop.contentMap, line), line);
      return dispatch(calculate(dispatch(sentLines()), held ?? line, false, onSuccess));
    },

  /** Without a line left, the cart is emptied and `onSuccess` not called. */
  batchDeleteShopGoods:
    (batchItemIds: readonly (number | string)[], onSuccess?: SuccessCallback): Pricing =>
    (dispatch) =>
      dispatch(priceLines(withoutGoods(dispatch(sentLines()), batchItemIds), onSuccess)),

  calculate,

  calculate4Batch: (
    list: readonly CalculationItem[],
    more: readonly (CalculationItem | CalculationItem[])[],
    onSuccess?: SuccessCallback,
    onFailure?: FailureCallback,
  ): Pricing => priceLines([...list, ...more.flat()], onSuccess, onFailure),

  getTimestampForLog,
  calculateRequest,
  updateShopModelWithData,
  updateLocalShopDataAction,

  /** Opens the cart of an order that exists. */
  updateCalculateShopModelWithData:
    (order: CartRecord, isHideTruckWeight = false): Pricing =>
    (dispatch, getState) => {
      const data = { ...rebuildCart(order, getState().shop), isHideTruckWeight };
      dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data });
      return dispatch(calculate(dispatch(sentLines())));
    },

  cleanShop: (): AppThunk => (dispatch) => {
    dispatch(ShopAction.cleanCurrentBuyerShop());
    ConfigData.getIntance().bookInfo = { reserverPersonName: '', reserverPersonPhone: '' };
  },

  /** After a sale, or when a buyer tab is closed: the next cart comes to the counter. */
  cleanCurrentBuyerShop: (): AppThunk => (dispatch, getState) => {
    const { shop, cash } = getState();
    forgetSubmissions(getTimestampForLog(shop, cash));
    dispatch(clearCounter());
    if (isOrderEditingCart(shop)) {
      dispatch(ShopAction.initShopFromLocal());
      return;
    }
    const { buyer, buyerList } = cash;
    shopDB.cleanShop(buyer.timestamp);
    if (buyerList.length === 0) return;
    // By the tab's own key: a buyer that isn't in the list must not take another one's cart along.
    const remaining = buyerList.filter(({ timestamp }) => timestamp !== buyer.timestamp);
    const next = remaining.at(-1);
    if (!next) {
      const newBuyer = initTemporaryBuyerData(Date.now(), []);
      dispatch({
        type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
        data: newBuyer,
        buyerList: [newBuyer],
      });
      return;
    }
    shopDB.updateLocalShopDataActive(true, next.timestamp);
    const cart = shopDB.loadLocalShopModelByTimestamp(next.timestamp);
    dispatch({
      type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
      data: next,
      buyerList: remaining,
      saleManager: cart?.saleManager,
    });
    dispatch(openParkedCart(cart));
  },

  beginEditMemo: () => ({ type: SHOP_ACTION_TYPES.SHOP_BEGAN_EDIT_MEMO }),

  remarkChange:
    (remark = '', imgs: string[] = []): AppThunk =>
    (dispatch) => {
      dispatch({ type: SHOP_ACTION_TYPES.SHOP_REMARK_CHANGE, data: { remark, imgs } });
      dispatch(updateLocalShopDataAction());
    },

  /** The date as "YYYY年MM月DD日". */
  deliveryTimeChange:
    (date: string): AppThunk =>
    (dispatch) => {
      dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELIVER_TIME_CHANGE, data: date });
      dispatch(updateLocalShopDataAction());
    },

  chargeOrderFreeChange:
    (fee: number, remark = ''): Pricing =>
    async (dispatch, getState) => {
      if (isPricing()) return;
      const { shop } = getState();
      const orderSaleAmount = saleAmountWithFee(shop, fee);
      dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: { ...shop, orderSaleAmount } });
      dispatch({ type: SHOP_ACTION_TYPES.SHOP_CHARGE_ORDER_FREE_CHANGE, data: fee, remark });
      // The cart shows the fee from now on, whatever becomes of the pricing.
      dispatch(updateLocalShopDataAction());
      await dispatch(calculate(dispatch(sentLines())));
    },

  updateGoodsBatchInfo:
    (line: ShopGoodsModel, batch: InSaleBatch): Pricing =>
    async (dispatch, getState) => {
      const { contentMap } = getState().shop;
      const lines = fetchGoodsArrayWithGoods(contentMap, line) ?? [];
      const held = findHeldLine(lines, line);
      const moved: ShopGoodsModel = {
        ...(held ?? line),
        batchId: batch.id,
        supplierName: batch.personName,
        carNo: batch.carNo,
      };
      const changed = withGoodsLines(contentMap, line, [...lines.filter((other) => other !== held), moved]);
      await dispatch(calculate(fetchRequestGoodsArrayFromContentMap(changed)));
    },

  /** Keeps the buyer with the parked cart. */
  updateLocalShopDataBuyerData:
    (buyer: BaseBuyerModel, timestamp?: number): AppThunk =>
    (_dispatch, getState) => {
      if (!isOrderEditingCart(getState().shop)) shopDB.updateLocalShopDataBuyerData(buyer, timestamp);
    },

  /** Marks the parked cart as the one at the counter, or not. */
  updateLocalShopDataActive:
    (active: boolean, timestamp?: number): AppThunk =>
    (_dispatch, getState) => {
      if (!isOrderEditingCart(getState().shop)) shopDB.updateLocalShopDataActive(active, timestamp);
    },

  /** Brings the parked sale back to the counter. */
  initShopFromLocal: (): AppThunk => (dispatch) => {
    // The fee or the remark of the cart before must not show up in the sale.
    dispatch(clearCounter());
    shopDB.ensureActiveCart();
    dispatch(initializationLocalCashBuyerData());
    dispatch(ShopLocalAction.initializationLocalShoppingCartData());
    dispatch({ type: SHOP_ACTION_TYPES.SHOP_END_EDIT_MEMO });
  },
};
