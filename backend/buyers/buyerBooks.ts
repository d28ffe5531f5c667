/*
 * Builds the buyers' part of a stall's books from its opening. The list and the map hold the same
 * buyer objects, so a change made through one shows in the other.
 */
import { createBuyerCategories, createBuyers } from '../demo/buyers';
import type { Buyer, BuyerCategory } from '../records';
import type { StallOpening } from '../StallOpening';

export interface BuyerBooks {
  buyers: Buyer[];
  /** The buyers' own people too. */
  buyersById: Map<number, Buyer>;
  /** In the stall's own order. */
  buyerCategories: BuyerCategory[];
}

export function createBuyerBooks({ buyers: count, now }: StallOpening): BuyerBooks {
  const buyers = createBuyers(count, now);
  return {
    buyers,
    buyersById: new Map(buyers.flatMap((buyer) => [buyer, ...buyer.alias]).map((one) => [one.personId, one])),
    buyerCategories: createBuyerCategories(),
  };
}
