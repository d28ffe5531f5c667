import { useOwnName } from '@/core/navigation/useOwnName';
import { useDeviceEvent } from '@/core/useDeviceEvent';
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
    [value: `${typeof goodsInputEditViewValueChangeNoteKey}${string}`]: EnteredValue;
    [next: `${typeof goodsInputEditViewNextClickNoteKey}${string}`]: undefined;
  }
}

/** For the panel and the scale: what they send reaches the cells of their own page alone. */
export function useGoodsInput() {
  const valueEvent = useOwnName(goodsInputEditViewValueChangeNoteKey);
  const nextEvent = useOwnName(goodsInputEditViewNextClickNoteKey);
  return {
    sendValue: (entered: EnteredValue): void => deviceEvents.emit(valueEvent, entered),
    sendNext: (): void => deviceEvents.emit(nextEvent),
  };
}

/** For the cells. */
export function useGoodsInputListener(onValue: (entered: EnteredValue) => void, onNext: () => void): void {
  useDeviceEvent(useOwnName(goodsInputEditViewValueChangeNoteKey), onValue);
  useDeviceEvent(useOwnName(goodsInputEditViewNextClickNoteKey), onNext);
}
