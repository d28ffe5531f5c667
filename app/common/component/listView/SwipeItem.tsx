import { type ReactNode, useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SwipeDeleteRow } from './SwipeDeleteRow';
import type { SwipeRowHandle } from './SwipeRow';

export interface SwipeItemProps {
  /** The user has confirmed; the owner removes the row from its data. */
  deleteItem?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The row of the whole app that was opened last: another one that opens closes it. */
let lastOpened: SwipeRowHandle | null = null;

/** A list row with a delete button under it. */
export function SwipeItem({ deleteItem, style, children }: SwipeItemProps) {
  const row = useRef<SwipeRowHandle>(null);

  useEffect(() => {
    const own = row.current;
    return () => {
      if (lastOpened === own) lastOpened = null;
    };
  }, []);

  const open = () => {
    if (lastOpened !== row.current) lastOpened?.close();
    lastOpened = row.current;
  };
  const confirm = () => {
    lastOpened?.close();
    lastOpened = null;
    deleteItem?.();
  };
  return (
    <SwipeDeleteRow ref={row} style={style} onOpen={open} onDelete={confirm}>
      {children}
    </SwipeDeleteRow>
  );
}
