import { releasePopup, showNormalPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { num } from '@/core/num';
import { ShortToast } from '../VRNToast/ShortToast';
import { AccumulateCalculator, type AccumulateCalculatorProps } from './AccumulateCalculator';
import { sendFocus } from './channel';
import type { Level } from './types';

interface AccumulatorOptions {
  /** What the field holds; `expression` is the sum of an earlier accumulation. */
  input: AccumulateCalculatorProps['currentInputItem'];
  /** The field that takes the sum. */
  field: { tag: string; level: Level };
  highest: number;
  /** The sum, rounded to two decimals, and how it came about. */
  onChange: (result: number, expression: string) => void;
  /** Gets "12.5+13=25.5"; `addToRemark` joins it to what the remark says already. */
  onPutRemark: (text: string) => void;
}

/** Adds up a quantity or weight in a sheet over the screen. The digit that is typed next starts the field anew. */
export function openAccumulator({ input, field, highest, onChange, onPutRemark }: AccumulatorOptions): void {
  showNormalPopupWithContent(
    <AccumulateCalculator
      currentInputItem={input}
      onPutRemark={onPutRemark}
      onChange={(result, expression) => {
        if (num.minus(highest, result) < 0) {
          ShortToast.show(`最大值不能超过${highest}`);
          return;
        }
        releasePopup();
        onChange(result, expression);
        sendFocus(field.tag, field.level);
      }}
    />,
  );
}

/** Several sums may go into one remark. It keeps its first `longest` characters. */
export function addToRemark(remark: string, text: string, longest = Number.POSITIVE_INFINITY): string {
  const joined = [remark, text.trim()].filter(Boolean).join('；');
  return [...joined].slice(0, longest).join('');
}
