import type { AppUnderTest } from './app';

/** The backend does what it is asked for, but its next answer is lost. */
export const loseNextAnswer = ({ page }: AppUnderTest, path: string): Promise<unknown> =>
  page.route(
    path,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
