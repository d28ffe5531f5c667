/*
 * Sells sixty orders in a demo stall and checks the weight on every line.
 */
import { PACK_KIND } from '@/core/enums';
import type { PricedLine } from '../orders/pricing';
import { openStall } from '../testing/testStall';

test('what the demo has sold has a weight unless it is a split pack, which is only counted', async () => {
  const { books } = await openStall({ orders: 60 });
  const lines = [...books.orders.values()].flatMap(({ calculationItemList }) => calculationItemList);
  const isSplit = (line: PricedLine) => Number(line.packKind) === PACK_KIND.chai_bao;
  // Without a split pack among the lines, the loop below would test just one of the two cases.
  expect(lines.filter(isSplit).length).toBeGreaterThan(0);
  for (const line of lines) expect(Number(line.saleWeight) > 0).toBe(!isSplit(line));
});
