/*
 * Adds the same name twice, first with an unknown category and then with 0, to check that the
 * refusal comes before the booking.
 */
import { openStall } from '../testing/testStall';

test('a new buyer who is refused for his category is not in the books', async () => {
  const { ask } = await openStall();
  const add = (categoryId: number) => ask('POST saas customer/add', { name: '罗秀英', categoryId });
  expect(await add(999)).toMatchObject({ msg: '买家分类不存在' });
  expect(await add(0)).toMatchObject({ code: 200, data: { name: '罗秀英' } });
});
