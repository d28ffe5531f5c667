import { startTransition, useEffect, useState } from 'react';
import type { ShopGoodsModel } from '../cart/state';
import { getLastPrice } from '../checkout/lastPrice';

/** What the goods of the line were sold for last; null while that isn't known. */
export function useLastPrice({ batchItemId, productId, unitKey, extend3 }: ShopGoodsModel): string | null {
  const [found, setFound] = useState<{ goods: string; price: string } | null>(null);
  const goods = JSON.stringify([batchItemId, productId, unitKey, extend3]);
  useEffect(() => {
    let isWanted = true;
    void getLastPrice({ batchItemId, productId, unitKey, extend3 }).then((price) => {
      // All rows of a cart ask at once.
      if (isWanted && price !== null) startTransition(() => setFound({ goods, price }));
    });
    return () => {
      isWanted = false;
    };
  }, [goods, batchItemId, productId, unitKey, extend3]);
  // The price of the goods that the row has shown before says nothing about these.
  return found?.goods === goods ? found.price : null;
}
