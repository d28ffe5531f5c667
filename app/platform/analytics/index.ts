/*
 * Passes page times and events on to the native analytics module; where the module or one of its
 * methods is absent, the call does nothing.
 */
import { nativeModule } from '../nativeModule';
import type { Analytics } from './types';

interface UMAnalyticsModule {
  beginLogPageView(title: string): void;
  endLogPageView(title: string): void;
  onEvent(name: string): void;
  onEventObject(name: string, data: Record<string, unknown>): void;
}

/**
 * Looked up anew at each call, not once at load.
 */
const service = () => nativeModule<UMAnalyticsModule>('UMAnalyticsModule');

export const beginLogPage: Analytics['beginLogPage'] = (title) => service()?.beginLogPageView?.(title);

export const endLogPage: Analytics['endLogPage'] = (title) => service()?.endLogPageView?.(title);

/**
 * An empty object still counts as data and goes to `onEventObject`; only a call without data takes
 * `onEvent`.
 */
export const umAnalyticOnEvent: Analytics['umAnalyticOnEvent'] = (name = '', data) => {
  if (data) service()?.onEventObject?.(name, data);
  else service()?.onEvent?.(name);
};
