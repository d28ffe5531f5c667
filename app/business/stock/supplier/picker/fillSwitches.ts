/*
 * Holds two on/off choices in React state and mirrors them in the config store as '1' and '0'. The
 * store is read once, for the first render; from then on the state leads and the store follows,
 * through the two turn functions or through `keepBoth`.
 */
import { useState } from 'react';
import { configDBHandle } from '@/business/stock/stockIn/configDBHandle';
import { supplierConstant } from '@/core/constants';
import { umAnalyticOnEvent } from '@/platform/analytics';

const { enableFillLastProducts, enableFillLastStocks } = supplierConstant;

/**
 * A key that was never stored gives `isOnAtFirst`. Once there is a value, '1' alone means on, so a
 * stored '0' beats a default of true.
 */
const readSwitch = (key: string, isOnAtFirst: boolean): boolean =>
  configDBHandle.hasConfig(key) ? configDBHandle.getConfigValue(key) === '1' : isOnAtFirst;

const keepSwitch = (key: string, isOn: boolean): void =>
  configDBHandle.updateOrSaveConfig(key, isOn ? '1' : '0');

/** Whether goods, and what was left of them, are taken over from the last time. Only for batches the device remembers. */
export function useFillSwitches(isForBatch: boolean) {
  // The initializer runs on the first render only: a later change of `isForBatch` doesn't read the
  // store again.
  const [products, setProducts] = useState(() => isForBatch && readSwitch(enableFillLastProducts, true));
  const [stocks, setStocks] = useState(() => isForBatch && readSwitch(enableFillLastStocks, false));
  return {
    products,
    stocks,
    turnProducts(isOn: boolean) {
      umAnalyticOnEvent('takeLastBatchGoods');
      setProducts(isOn);
      // Without a batch the choice lasts as long as the component, and the stored one stays as it
      // was.
      if (isForBatch) keepSwitch(enableFillLastProducts, isOn);
    },
    turnStocks(isOn: boolean) {
      umAnalyticOnEvent('takeLastBatchGoods');
      setStocks(isOn);
      keepSwitch(enableFillLastStocks, isOn);
    },
    /** For the form, which reads them. */
    keepBoth() {
      keepSwitch(enableFillLastProducts, products);
      keepSwitch(enableFillLastStocks, stocks);
    },
  };
}

export type FillSwitches = ReturnType<typeof useFillSwitches>;
