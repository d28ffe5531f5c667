import type { ReactNode } from 'react';

/** Whether a component that takes a text or a view was given a text. */
export const isText = (content: ReactNode): content is string | number =>
  typeof content === 'string' || typeof content === 'number';
