/*
 * Wraps an anchor in a press area and shows a bubble in a layer of its own. A press or a long
 * press measures the anchor in the window, and the bubble is placed from that measurement. Choices
 * inside the content reach `select` through the context, which closes the bubble and then tells
 * the caller.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { createSingleLayer } from '../layers/createSingleLayer';
import { DimPressArea } from '../press/DimPressArea';
import { PopoverBubble, type PopoverStyles } from './PopoverBubble';
import { PopoverSelectContext, type PopoverValue } from './PopoverItem';
import type { PopoverPlacement } from './placeBubble';

export interface PopoverProps {
  /** What the bubble holds; its `PopoverItem`s report through `onSelect`. */
  content: ReactNode;
  placement?: PopoverPlacement;
  /** The event of the anchor that opens the bubble. */
  trigger?: 'onPress' | 'onLongPress';
  activeOpacity?: number;
  styles?: PopoverStyles;
  onSelect?: (value: PopoverValue, index: number) => void;
  onItemPress?: () => void;
  onLongPress?: () => void;
  /** The anchor. */
  children?: ReactNode;
}

/** Opens a bubble beside the element that it wraps. */
export function Popover({
  content,
  placement = 'bottom',
  trigger = 'onPress',
  activeOpacity = 1,
  styles,
  onSelect,
  onItemPress,
  onLongPress,
  children,
}: PopoverProps) {
  const anchor = useRef<View>(null);
  // Made once and kept for the component's life, so that `show` and `hide` act on the same layer
  // in every drawing.
  const [bubble] = useState(() => createSingleLayer('menu'));
  // The bubble isn't a child of this component, so it has to be taken down when the anchor goes.
  useEffect(() => () => void bubble.hide(), [bubble]);

  const select = (value: PopoverValue, index: number) => {
    bubble.hide();
    onSelect?.(value, index);
  };
  // Measured at each opening, because scrolling may have moved the anchor since the last one.
  const open = () =>
    anchor.current?.measureInWindow((x, y, width, height) => {
      // The layer gets the content and `select` of this drawing; a later drawing of the popover
      // doesn't change an open bubble.
      bubble.show(
        <PopoverBubble
          anchor={{ x, y, width, height }}
          placement={placement}
          styles={styles}
          close={bubble.hide}
        >
          <PopoverSelectContext value={select}>{content}</PopoverSelectContext>
        </PopoverBubble>,
      );
    });

  const opensByHolding = trigger === 'onLongPress';
  // The caller's `onLongPress` runs even if holding doesn't open the bubble, and before it opens
  // if it does.
  const hold = () => {
    onLongPress?.();
    if (opensByHolding) open();
  };
  return (
    <DimPressArea
      activeOpacity={activeOpacity}
      onPress={() => {
        onItemPress?.();
        if (!opensByHolding) open();
      }}
      // Without a handler a long press counts as a press.
      onLongPress={opensByHolding || onLongPress ? hold : undefined}
    >
      <View ref={anchor} collapsable={false}>
        {children}
      </View>
    </DimPressArea>
  );
}
