import { dropWithStall } from '@/login/dropWithStall';

/** What the truck weighed last: the next goods on it start from there. */
let lastGoodsGrossWeight = 0;

export const getLastGoodsGrossWeight = (): number => lastGoodsGrossWeight;

export const setLastGoodsGrossWeight = (weight: number): void => {
  lastGoodsGrossWeight = weight;
};

dropWithStall(() => setLastGoodsGrossWeight(0));
