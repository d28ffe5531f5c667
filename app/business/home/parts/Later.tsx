import { type ReactNode, useDeferredValue } from 'react';

/** What lies further down comes after the first drawing, and lets taps and answers through. */
export const Later = ({ children }: { children: ReactNode }) => useDeferredValue(children, null);
