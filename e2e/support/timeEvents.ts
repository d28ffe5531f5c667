import type { JSHandle, Page } from 'playwright-core';

/** Fills a list with the times from each event whose name begins so to the picture that answers it. */
export const timeEvents = (page: Page, name: string): Promise<JSHandle<number[]>> =>
  page.evaluateHandle((beginning) => {
    const durations: number[] = [];
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) {
        if (entry.name.startsWith(beginning)) durations.push(entry.duration);
      }
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
    return durations;
  }, name);
