import { AUDIO_ORDER_KEYBOARD_TYPE } from './keyboardTypes';
import type { Level } from './types';

/** Cells in a line of a spoken order. */
const COLUMNS = 3;

/** Marks a cell that takes no focus. */
const DISABLED = 'disable';

/** Where 下一项 goes: to the next field, or in a spoken order to the cell below, and round at the end. */
export function nextLevel(keyboardType: string, levels: readonly Level[], current: string): string {
  const list = levels.map(String);
  const start = list.indexOf(current);
  if (keyboardType !== AUDIO_ORDER_KEYBOARD_TYPE) return list[(start + 1) % list.length] ?? current;

  let index = start;
  for (let tried = 0; tried < list.length; tried += 1) {
    index += COLUMNS;
    if (index >= list.length) index -= list.length;
    const level = list[index];
    if (level !== undefined && level !== DISABLED) return level;
  }
  return current;
}
