import { isPad } from '@/platform/flags';
import { measureWindow } from './windowMetrics';

/** Metrics that follow the device: pads have a canvas of their own. */
export const screenMetrics = isPad ? measureWindow(768, 1024) : measureWindow(750, 1334);
