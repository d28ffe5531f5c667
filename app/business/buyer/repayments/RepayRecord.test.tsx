/*
 * Checks that the record list is asked for by the server's clock, learnt from an answer's date
 * header, when that runs ten minutes ahead of the phone's.
 */
import { apiService } from '@/core/api/apiService';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

test('a phone whose clock is slow lists what has just been repaid', async () => {
  const counter = await openCounter();
  const repaid = Date.now() + 600_000;
  counter.disturb('user/baseData', () =>
    Response.json({ code: 200 }, { headers: { date: new Date(repaid).toUTCString() } }),
  );
  // Has to come before the screen opens, since its answer brings the later time.
  await apiService.fetchBaseData();
  await openScreen(counter, 'RepayRecord', { type: 'home' });
  const [, init] = jest.mocked(fetch).mock.calls.at(-1) ?? [];
  expect(JSON.parse(String(init?.body)).queryTime).toBeGreaterThanOrEqual(repaid);
});
