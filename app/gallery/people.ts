/** Made-up buyers, always the same ones. */
export interface Buyer extends Record<string, unknown> {
  id: number;
  name: string;
  phone: string;
  owed: number;
}

const surnames = ['王', '李', '张', '刘', '陈', '杨', '赵', '黄', '周', '吴'];
const names = ['建国', '秀英', '伟', '芳', '军', '敏', '磊', '丽', '勇', '桂兰', '强'];

/**
 * Everything follows from the id: 12 gives 张秀英, phone 13800095028, owing 444. The divisors 10 and
 * 11 are the lengths of the lists and must change with them.
 */
const buyer = (id: number): Buyer => ({
  id,
  name: surnames[id % 10] + names[id % 11],
  phone: String(13_800_000_000 + id * 7919),
  owed: (id * 37) % 5000,
});

/**
 * `from` is the first id, so `buyers(20, 20)` continues where `buyers(20)` ends.
 */
export const buyers = (count: number, from = 0): Buyer[] =>
  Array.from({ length: count }, (_, index) => buyer(from + index));
