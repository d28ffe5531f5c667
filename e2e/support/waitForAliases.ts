import type { AppUnderTest } from './app';

/** Waits until pushes reach the phone under so many names; what is sent sooner is lost. */
export const waitForAliases = ({ page }: AppUnderTest, count: number): Promise<unknown> =>
  page.waitForFunction(
    (wanted) => (localStorage.getItem('pushAliases') ?? '').split(',').filter(Boolean).length === wanted,
    count,
  );
