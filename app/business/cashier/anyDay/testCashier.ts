import { StackActions, type StackActionType } from '@react-navigation/native';
import type { KeyType } from '@/base/common/components/VRNKeyboard2.0/types';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { topPage } from '@/core/navigation/pageEntries';
import type { PageProps } from '@/core/navigation/pageProps';
import type { AppThunk } from '@/core/store/types';
import type { Counter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import type { Buyer } from '../../../../backend/records';
import { type BasketBuyer, fetchBasketAccount } from '../baskets/BasketAccount';
import { BasketCollection } from '../baskets/BasketCollection';
import { pressCollectKey } from '../baskets/collectKeys';
import type { ReturnBasketPage } from '../baskets/ReturnBasketParams';
import { ShopAction } from '../cart/ShopAction';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import { type CartPage, CartSubmission } from '../cartScreen/CartSubmission';
import { type CheckoutInputs, isPlainChange } from '../checkout/amounts/CheckoutInputs';
import { getReturnGoodParmaWithModel } from '../checkout/amounts/checkoutParams';
import { setModelWithData } from '../checkout/amounts/setModelWithData';
import { type GatheringModel, OperatorType, type OrderModel } from '../checkout/amounts/types';
import { CashAction } from '../checkout/CashAction';
import type { OrderCallback } from '../checkout/createCashOrder';
import { Checkout } from '../gathering/Checkout';
import type { GatheringPage, GatheringParams } from '../gathering/GatheringParams';
import { pressPayKey } from '../gathering/payKeys';

/** What the cashier does at the pay screen. */
export interface Paying {
  /** Enters amounts. */
  enter: (model: GatheringModel, inputs: CheckoutInputs) => GatheringModel;
  /** Whether the key that takes money is pressed, and not the one for credit. */
  isCash: () => boolean;
  /** Whether there is another try after a failure. */
  triesAgain: () => boolean;
  /** An order is paid, with what the screen shows. */
  pays: (orderNo: string, model: OrderModel, isCash: boolean, isPlainChange: boolean) => void;
  /** Somebody else takes the goods. */
  nextBuyer: () => Buyer | undefined;
}

/** Somebody at the counter. The screens' own logic runs, but nothing is drawn. */
export class TestCashier {
  /** The cart screen has one for as long as it is open. */
  private cartToken?: string;

  private pages = openTestPages('CashHome');

  constructor(readonly counter: Counter) {}

  get state() {
    return this.counter.store.getState();
  }

  get dispatch() {
    return this.counter.store.dispatch;
  }

  /** What is in the cart, such as "苹果 3,黄瓜 5,fee 10"; an empty text without goods. */
  get goods(): string {
    const { chargeOrderFree: chargeOrderFee } = this.state.shop;
    return this.lines.length > 0 ? describeGoods(this.lines, { chargeOrderFee }) : '';
  }

  get lines() {
    return ShopDataHandle.fetch.fetchGoodsArrayFromContentMap(this.state.shop.contentMap);
  }

  /** Opens an order from its page. Tells whether it is in the cart. */
  async open(page: string, action: (onDone: () => void) => AppThunk<Promise<void>>): Promise<boolean> {
    this.pages = openTestPages('CashHome', page);
    let isDone = false;
    await this.dispatch(
      action(() => {
        isDone = true;
      }),
    );
    await this.counter.settled();
    return isDone;
  }

  async enterCount(place: number, count: number): Promise<void> {
    const line = this.lines[place];
    const cells = line.productInputInfoList.map((cell) =>
      cell.key === 'saleNumber' ? { ...cell, value: count } : cell,
    );
    await this.dispatch(ShopAction.updateGoods(line, cells, line.calculationKey));
  }

  leaveCart(): void {
    this.cartToken = undefined;
  }

  /** 下单 or 退货. Gives what the pay screen opens with, if it does. */
  async order(cashType?: CashType): Promise<GatheringParams | undefined> {
    await (await this.openCart(cashType)).orderCreate(this.tokens);
    await this.counter.settled();
    const top = topPage() as Partial<GatheringPage['route']> | undefined;
    return top?.name === 'Gathering' ? top.params : undefined;
  }

  /** 开码单. */
  async makeMemo(): Promise<void> {
    (await this.openCart()).memoCreate(this.tokens);
    await this.counter.settled();
  }

  /** Pays, or leaves when it fails and there is no other try. Tells whether it was paid. */
  async settle(
    params: GatheringParams,
    { enter, isCash, triesAgain, pays, nextBuyer }: Paying,
  ): Promise<boolean> {
    const checkout: Checkout = new Checkout(
      this.dispatch,
      this.openPage<GatheringPage>('Gathering', params, () => checkout.leave()),
    );
    const { buyer } = this.state.cash;
    if (params.type === CashType.cash && buyer.buyerId !== 0) {
      await this.dispatch(CashAction.changeBuyer(buyer.buyerName, buyer.buyerId, params.type, ''));
    }
    do {
      const next = params.type === CashType.cash ? nextBuyer() : undefined;
      if (next) await this.chooseBuyer(checkout, next);
      if (checkout.isOver) break;
      const inputs = await this.inputs(params.type);
      const model = setModelWithData(inputs);
      if (!model) throw new Error('The pay screen has nothing to settle');
      this.press(checkout, enter(model, inputs), inputs, isCash(), pays);
      await this.counter.settled();
    } while (!checkout.isOver && triesAgain());
    const isPaid = checkout.isOver;
    if (!isPaid) checkout.goBack();
    await this.counter.settled();
    return isPaid;
  }

  /** Takes baskets back. Tells whether they were taken. */
  async collect(buyer: BasketBuyer, count: number, key: KeyType): Promise<boolean> {
    const page = this.openPage<ReturnBasketPage>('ReturnBasket', { from: 'CashHome' });
    const account = await fetchBasketAccount(buyer);
    if (account.code !== 200) return false;
    const baskets = account.data.baskets.map((basket, index) => ({
      ...basket,
      basketCount: index === 0 ? count : 0,
    }));
    const choices = { payMethod: 1, replenishCreateTime: null };
    const outcome = pressCollectKey(key, { ...account.data, baskets }, choices);
    if (outcome.kind !== 'collection') return false;
    await new BasketCollection(page, this.dispatch).send(outcome.params, buyer);
    return topPage()?.name !== 'ReturnBasket';
  }

  /** The order is made anew for somebody else, on the page above the pay screen. */
  private async chooseBuyer(checkout: Checkout, { personId, name }: Buyer): Promise<void> {
    checkout.goToChooseBuyer();
    const { name: page, params } = topPage() as PageProps['route'] & { params: { callback: OrderCallback } };
    // The tap came too soon after another one.
    if (page !== 'AddBuyer') return;
    let change: Promise<void> | undefined;
    this.dispatch(
      CashAction.canChangeBuyer(personId, () => {
        const type = CashType.changeBuyerCash;
        change = this.dispatch(CashAction.changeBuyer(name, personId, type, undefined, params.callback));
      }),
    );
    this.pages.dispatch(StackActions.pop());
    await change;
    await this.counter.settled();
  }

  /** Opens a page above the counter. `onLeave` runs as soon as something takes it off. */
  private openPage<Page extends PageProps>(
    name: string,
    params: Page['route']['params'],
    onLeave?: () => void,
  ): Page {
    this.pages = openTestPages('CashHome', name);
    const { navigation, route } = this.pages.topProps(params ?? {});
    const dispatch = (action: StackActionType) => {
      if (action.type !== 'PUSH') onLeave?.();
      navigation.dispatch(action);
    };
    return { navigation: { ...navigation, dispatch }, route } as unknown as Page;
  }

  private async openCart(cashType?: CashType): Promise<CartSubmission> {
    if (!this.cartToken) await this.fetchToken();
    return new CartSubmission(this.dispatch, this.openPage<CartPage>('ShopCar', { cashType }));
  }

  private get tokens() {
    const getIdempotentToken = async (callback?: (token: string) => void) => {
      await this.fetchToken();
      if (this.cartToken) callback?.(this.cartToken);
    };
    return { idempotentToken: this.cartToken ?? null, getIdempotentToken };
  }

  private async fetchToken(): Promise<void> {
    const reply = await apiService.getIdempotentToken();
    if (reply.code === 200) this.cartToken = reply.data;
  }

  /** What the pay screen has. For a return it asks what the buyer owes by now, and waits for the answer. */
  private async inputs(pageType: CashType): Promise<CheckoutInputs> {
    const { cash } = this.state;
    const inputs = { pageType, currentCashData: cash, buyer: cash.buyer, isRepayment: false };
    if (pageType !== CashType.returnGood || cash.buyer.buyerId === 0) return inputs;
    const reply = await apiService.fetchBuyerCreditAmount(cash.buyer.buyerId);
    const creditAmount = reply.code === 200 ? Number(reply.data?.creditAmount ?? 0) : undefined;
    return { ...inputs, buyer: { ...cash.buyer, creditAmount } };
  }

  private press(
    checkout: Checkout,
    model: GatheringModel,
    inputs: CheckoutInputs,
    isCash: boolean,
    pays: Paying['pays'],
  ): void {
    if (model.operatorType === OperatorType.returnGood) {
      if (!model.isDebtKnown) return;
      void checkout.clickReturnGood(getReturnGoodParmaWithModel(model, inputs));
      return;
    }
    const outcome = pressPayKey(model, isCash, checkout.cartOrderNo, inputs);
    if (outcome.kind === 'order' && model.operatorType === OperatorType.order) {
      const orderNo = String(outcome.params.orderNoList[0] || outcome.params.orderNo);
      pays(orderNo, model, isCash, isPlainChange(inputs));
      void checkout.cashier(outcome.params);
    } else if (outcome.kind === 'repayment') void checkout.repayment(outcome.params, outcome.debt);
  }
}

export const describeGoods = (
  lines: readonly { productName?: unknown; saleNumber?: unknown }[],
  { chargeOrderFee }: { chargeOrderFee?: number },
): string =>
  [
    ...lines
      // What stays with the buyer isn't part of a return.
      .filter(({ saleNumber }) => Number(saleNumber) !== 0)
      .map(({ productName, saleNumber }) => `${productName} ${saleNumber}`)
      .sort(),
    ...(chargeOrderFee ? [`fee ${chargeOrderFee}`] : []),
  ].join();
