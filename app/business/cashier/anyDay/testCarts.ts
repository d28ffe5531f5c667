/*
 * Notices carts whose goods changed although nobody touched them. `findFaults` compares the goods
 * read now with those of the last call, skips the carts marked by `touch`, and then makes the new
 * reading the one to compare with. `touch` must therefore come between two checks, and
 * `changeHands` after the owner has changed.
 */
import { getOwner } from '@/login/getLocalStorageKey';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import { shopDB } from '../cart/shopDB';
import { describeGoods, type TestCashier } from './testCashier';

/** The sales that are at the counter or parked, to notice goods that come and go by themselves. */
export class Carts {
  /**
   * Goods by cart number, as text; `heldBy` keeps one such map for each person.
   */
  private held = new Map<number, string>();
  private readonly heldBy = new Map<number, Map<number, string>>();
  private readonly touched = new Set<number>();

  constructor(private readonly cashier: TestCashier) {}

  /** Somebody else has the phone now. */
  changeHands(): void {
    this.held = this.heldBy.get(getOwner().personId) ?? new Map();
  }

  /** Something is done to the cart at the counter. */
  touch(): void {
    const { shop, cash } = this.cashier.state;
    // An order being edited is no sale of this list, so it marks no cart.
    if (!isOrderEditingCart(shop)) this.touched.add(Number(cash.buyer.timestamp));
  }

  findFaults(): string[] {
    const now = this.read();
    // Numbers from both readings, so that a cart that vanished is found as well as one that
    // appeared.
    const numbers = new Set([...this.held.keys(), ...now.keys()]);
    const faults = [...numbers]
      .filter((number) => !this.touched.has(number) && this.held.get(number) !== now.get(number))
      .map((number) => `cart ${number}: held "${this.held.get(number)}", holds "${now.get(number)}"`);
    this.held = now;
    this.heldBy.set(getOwner().personId, now);
    this.touched.clear();
    return faults;
  }

  private read(): Map<number, string> {
    const { shop, cash } = this.cashier.state;
    const isSaleOpen = !isOrderEditingCart(shop);
    const carts = cash.buyerList.map(({ timestamp }): [number, string] => {
      const isOpen = isSaleOpen && timestamp === cash.buyer.timestamp;
      // The open sale is read from the store, parked ones from `shopDB`. While an order is edited,
      // all of them come from `shopDB`.
      const cart = isOpen ? shop : shopDB.loadLocalShopModelByTimestamp(timestamp);
      const lines = cart ? ShopDataHandle.fetch.fetchGoodsArrayFromContentMap(cart.contentMap) : [];
      return [Number(timestamp), describeGoods(lines, { chargeOrderFee: cart?.chargeOrderFree })];
    });
    // Empty carts are dropped, so an emptied cart and a missing one count as the same.
    return new Map(carts.filter(([, goods]) => goods !== ''));
  }
}
