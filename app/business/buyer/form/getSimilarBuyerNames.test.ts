/*
 * Checks which names count as similar: those containing the characters in order and those sounding
 * alike.
 */
import { preparePinyin } from '@/core/pinyin';
import { getSimilarBuyerNames } from './getSimilarBuyerNames';

beforeAll(preparePinyin);

test.each<[typed: string, names: string[], similar: string[]]>([
  ['张三', ['张三丰', '张小三', '章三', '三张', '李四'], ['张三丰', '张小三', '章三']],
  // One character may stand for two that are the same.
  ['张张', ['张三'], ['张三']],
  ['wang', ['Wang', 'wang5'], ['wang5']],
  ['张三', ['章三三'], []],
])('%s resembles', (typed, names, similar) => {
  expect(getSimilarBuyerNames(typed, names)).toEqual(similar);
});

// Only the first 张三丰, at index 0, is taken for the buyer himself; the one at index 2 stays.
test('a buyer does not resemble himself, but another of the same name does', () => {
  expect(getSimilarBuyerNames('张三', ['张三丰', '张三', '张三丰'], '张三丰')).toEqual(['张三', '张三丰']);
});
