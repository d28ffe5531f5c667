import type { Analytics } from './types';

// The analytics service has no browser form: nothing is measured here.
export const beginLogPage: Analytics['beginLogPage'] = () => undefined;
export const endLogPage: Analytics['endLogPage'] = () => undefined;
export const umAnalyticOnEvent: Analytics['umAnalyticOnEvent'] = () => undefined;
