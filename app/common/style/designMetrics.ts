import { measureWindow } from './windowMetrics';

/** Metrics behind the style setters: a canvas of 750 units on every device, pads included. */
export const designMetrics = measureWindow(750, 1334);
