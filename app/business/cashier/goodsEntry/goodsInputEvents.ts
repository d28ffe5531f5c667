import { deviceEvents } from '@/platform/deviceEvents';
import type { GoodsEditItemType } from '../cart/state';

// What the input panel and the scale tell the list of cells. Nothing else passes between them.

export const goodsInputEditViewValueChangeNoteKey = 'goodsInputEditViewValueChangeNoteKey';
export const goodsInputEditViewNextClickNoteKey = 'goodsInputEditViewNextClickNoteKey';

export interface EnteredValue {
  value: number | string;
  /** The sum that the value was typed as. */
  expression?: string;
  /** Marks the text of the line's remark; any other value is for the selected cell. */
  type?: typeof GoodsEditItemType.remark;
}

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    [goodsInputEditViewValueChangeNoteKey]: EnteredValue;
    [goodsInputEditViewNextClickNoteKey]: undefined;
  }
}

export const sendValue = (entered: EnteredValue): void =>
  deviceEvents.emit(goodsInputEditViewValueChangeNoteKey, entered);

export const sendNext = (): void => deviceEvents.emit(goodsInputEditViewNextClickNoteKey);

export function listenToInput(onValue: (entered: EnteredValue) => void, onNext: () => void): () => void {
  const subscriptions = [
    deviceEvents.addListener(goodsInputEditViewValueChangeNoteKey, onValue),
    deviceEvents.addListener(goodsInputEditViewNextClickNoteKey, onNext),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
