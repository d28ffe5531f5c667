import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { type KeyItem, KeyType, VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import type { LineTableHandle } from '@/common/component/business/lineTable/LineTable';
import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';
import { useOwnName } from '@/core/navigation/useOwnName';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isPad } from '@/platform/flags';
import type { RowActions } from './AudioLineRow';
import { changeCell, deleteLine } from './actions';

/** What lets the cells of recognised lines be typed into: actions for their list, and the keyboard while it is needed. */
export function useLineCorrection(list: RefObject<LineTableHandle | null>) {
  const dispatch = useAppDispatch();
  const touchList = useAppSelector(({ audioCash }) => audioCash.touchList) ?? [];
  const keyboard = useOwnName(AUDIO_ORDER_KEYBOARD_TYPE);
  const [focusedCell, setFocusedCell] = useState<string>();
  const [showsPriceHint, setShowsPriceHint] = useState(true);

  // A pad is so low that the keyboard covers the last lines in sight.
  const isTyping = focusedCell !== undefined;
  const showFocusedLine = useEffectEvent(() => {
    if (focusedCell) list.current?.scrollToRow(Math.floor(touchList.indexOf(focusedCell) / 3));
  });
  useEffect(() => {
    if (isPad && isTyping) showFocusedLine();
  }, [isTyping]);

  const leaveCell = () => {
    setFocusedCell(undefined);
    sendFocus(keyboard, -1);
  };
  const hearKey = ({ keyType }: KeyItem, touchLevel: string) => {
    if (keyType === KeyType.DEFAULT_SURE) leaveCell();
    else if (keyType === KeyType.DEFAULT_NEXT) {
      // Three cells a line: one line above the focused cell stays in sight, or the cell's own comes to the top.
      list.current?.scrollToRow(Math.round((touchList.indexOf(touchLevel) + 1) / 3));
    }
  };

  const actions: Pick<RowActions, 'focus' | 'change' | 'remove'> = {
    focus: (touchLevel) => {
      setShowsPriceHint(false);
      setFocusedCell(touchLevel);
    },
    change: (row, key, value) => dispatch(changeCell(row, key, value)),
    remove: (row) => {
      setShowsPriceHint(false);
      // The cell that is being typed into would belong to another line.
      leaveCell();
      dispatch(deleteLine(row));
    },
  };

  return {
    actions,
    showsPriceHint,
    keyboard: focusedCell && (
      <VRNKeyboard
        keyboardType={AUDIO_ORDER_KEYBOARD_TYPE}
        keyboradTag={AUDIO_ORDER_KEYBOARD_TYPE}
        defaultTouchLevel={focusedCell}
        touchLevelList={touchList}
        onKeyClickListener={hearKey}
      />
    ),
  };
}
