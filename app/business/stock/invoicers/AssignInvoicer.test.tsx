/*
 * Checks that saving joins the user's change with one that a colleague saved after the form was
 * loaded.
 */
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton, pressText } from '@/testing/press';

test('whom a colleague has let sell from the batch meanwhile still may', async () => {
  const counter = await openCounter();
  const batchId = counter.books.batches[0].id;
  const invoicers = async () => {
    const { data } = await counter.ask(`GET saas batch/assign/list/${batchId}`);
    return data as { personId: number; personName: string; check: boolean }[];
  };
  // Takes everybody who may sell, not just those added, so the first one is named again below.
  const assign = (personIds: number[]) =>
    counter.ask('POST main batchResource/assignInvoicer', { batchId, personIds });
  const [first, second, third] = await invoicers();
  await assign([first.personId]);
  await openScreen(counter, 'AssignInvoicer', { batchId });
  // Must follow `openScreen`: the form then knows only the first one. Sending its own list would
  // leave 1 and 3 and take the right from the second.
  await assign([first.personId, second.personId]);
  await pressText(counter, third.personName);
  await pressButton(counter, '确定');
  const allowed = (await invoicers()).filter(({ check }) => check);
  expect(allowed.map(({ personId }) => personId)).toEqual([first, second, third].map((one) => one.personId));
});
