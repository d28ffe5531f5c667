import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLatest } from '@/core/useLatest';
import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';
import { setModelWithData } from '../checkout/amounts/setModelWithData';
import type { GatheringModel } from '../checkout/amounts/types';
import { followCheckout } from './followCheckout';
import type { ChangeModel } from './panels/types';

export interface HeldModel {
  /** As drawn. Nothing when the store holds no checkout. */
  model: GatheringModel | undefined;
  /** As it is now: keys come faster than redraws. */
  latest: () => GatheringModel | undefined;
  change: ChangeModel<GatheringModel>;
}

/** The amounts of the pay screen. They are there from the first drawing, so that the first key finds its field. */
export function useGatheringModel(inputs: CheckoutInputs): HeldModel {
  const [model, setModel] = useState(() => setModelWithData(inputs));
  const latestModel = useRef(model);
  const latestInputs = useLatest(inputs);
  const [{ latest, change }] = useState<Omit<HeldModel, 'model'>>(() => ({
    latest: () => latestModel.current,
    change: (changeModel) => {
      if (!latestModel.current) return;
      latestModel.current = changeModel(latestModel.current, latestInputs.current);
      setModel(latestModel.current);
    },
  }));

  const { buyer, currentCashData } = inputs;
  const followed = useRef({ buyer, currentCashData });
  const follow = useEffectEvent(() => {
    const before = followed.current;
    followed.current = { buyer, currentCashData };
    change((held, now) => followCheckout(held, before, now));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the checkout has changed
  useEffect(() => follow(), [buyer, currentCashData]);

  return { model, latest, change };
}
