import type { Balance, SaleLine } from '@/core/api/printRecords';
import { GOODS_SALE_TYPE, PACK_KIND } from '@/core/enums';
import { type Call, configuration } from '../call';

// What the stall wants its documents to tell.

const isOn = (call: Call, key: string, withoutEntry = false): boolean => {
  const value = configuration(call).config[key];
  return value === undefined ? withoutEntry : value === 'true';
};

/** Packs that are sold by count tell their weight only if the stall wants it. */
export function showsWeight(call: Call, { packKind, goodsSaleType }: SaleLine): boolean {
  if (goodsSaleType !== GOODS_SALE_TYPE.byNumber) return true;
  if (packKind === PACK_KIND.ding_zhuang) return isOn(call, 'enable_print_goods_weight');
  if (packKind === PACK_KIND.fei_ding_zhuang) return isOn(call, 'enable_print_non_fixed_goods_weight', true);
  return true;
}

export const showsSums = (call: Call): boolean => isOn(call, 'showPrintSumNumAndWeight');

/** What the buyer owed before the document, if that has changed, and owes now. */
export function balanceFields(call: Call, { beforeCreditAmount, buyerCreditAmount }: Balance) {
  const [before, now] = [Number(beforeCreditAmount ?? 0), Number(buyerCreditAmount ?? 0)];
  const hasChanged = before !== now;
  return {
    beforeCreditAmount: hasChanged && isOn(call, 'showPrintBeforeCredit', true) ? String(before) : undefined,
    buyerCreditAmount:
      (now > 0 || hasChanged) && isOn(call, 'enablePrintBuyerTotalCredit', true) ? String(now) : undefined,
  };
}
