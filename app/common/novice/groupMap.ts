import type { ReactElement, ReactNode, RefObject } from 'react';
import type { View, ViewProps } from 'react-native';

export const DEFAULT_GROUP = 'DEFAULT_GROUP';

/** A view on some screen that a guide can light up. */
export interface IntroEntry {
  /** What the guide says about the view. */
  content?: ReactNode;
  disable?: boolean;
  /** Keeps the element that it drew last, so that the guide can draw the same above its mask. */
  target: { html: ReactElement<ViewProps> | null };
  /** The view to measure; empty once the view has gone. */
  refTarget: RefObject<View | null>;
  /** The number of mounted views that share the entry. */
  _index: number;
}

/** The views of all guides by group and step. Views add and remove themselves. */
export const groupMap: Record<string, Record<string, IntroEntry> | undefined> = {};
