/** Usage analytics: page times and named events. Calls return at once and never fail. */
export interface Analytics {
  beginLogPage(title: string): void;
  endLogPage(title: string): void;
  umAnalyticOnEvent(name?: string, data?: Record<string, unknown>): void;
}
