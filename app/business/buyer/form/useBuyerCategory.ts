import { useState } from 'react';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { BUYER_CATE_DELETE, BUYER_CATE_EDIT } from '../categoryEvents';
import type { BuyerCategory } from '../state';

/** The category that the form has chosen. It follows what happens to it on the category screens. */
export function useBuyerCategory(saved?: BuyerCategory) {
  const [category, setCategory] = useState(saved);

  const follow = (id: number, changed?: BuyerCategory) => {
    if (id === category?.id) setCategory(changed);
  };
  useDeviceEvent(BUYER_CATE_DELETE, ({ id }) => follow(id));
  useDeviceEvent(BUYER_CATE_EDIT, (changed) => follow(changed.id, changed));

  return [category, setCategory] as const;
}
