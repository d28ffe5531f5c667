import { useEffect, useState } from 'react';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import { useLatest } from '../../../core/useLatest';
import { deviceEvents } from '../../../platform/deviceEvents';
import { BUYER_CATE_ADD, BUYER_CATE_DELETE, BUYER_CATE_EDIT } from '../categoryEvents';
import type { BuyerCategory } from '../state';

/** The category that the form has chosen. It follows what happens to it on the category screens. */
export function useBuyerCategory(saved?: BuyerCategory) {
  const [category, setCategory] = useState(saved);
  const latest = useLatest({ category, savedId: saved?.id });

  useEffect(() => {
    const follow = (id: number, changed?: BuyerCategory) => {
      const chosenId = latest.current.category?.id;
      if (id === chosenId) setCategory(changed);
      if (id === chosenId || id === latest.current.savedId) {
        navigatorTool.setPageNeedRefreshWithRouteName('BuyerDetail');
      }
    };
    const subscriptions = [
      deviceEvents.addListener(BUYER_CATE_DELETE, ({ id }) => follow(id)),
      deviceEvents.addListener(BUYER_CATE_EDIT, (changed) => follow(changed.id, changed)),
      deviceEvents.addListener(BUYER_CATE_ADD, (added) => {
        if (added.id) setCategory((chosen) => chosen ?? added);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return [category, setCategory] as const;
}
