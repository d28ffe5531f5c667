/*
 * Checks how `Intro` views register in the shared `groupMap` and leave it again, counting in
 * `_index` how many views hold a step.
 */
import { render } from '@testing-library/react-native';
import { groupMap } from '@/common/novice/groupMap';
import { Intro } from './Intro';

test('views that share a step keep its entry until the last one goes; the later one is shown', () => {
  const first = render(<Intro step={1} content="第一" />);
  const second = render(<Intro step={1} content="第二" />);
  const other = render(<Intro group="picker" />);
  const entry = () => groupMap.DEFAULT_GROUP?.['1'];
  expect(entry()).toMatchObject({ content: '第二', _index: 2 });
  expect(entry()?.refTarget.current).toBeTruthy();
  // The earlier view goes first, yet the entry stays with the later one's content; only the count
  // drops to 1.
  first.unmount();
  expect(entry()).toMatchObject({ content: '第二', _index: 1 });
  second.unmount();
  // The last holder takes the emptied group with it.
  expect(Object.keys(groupMap)).toEqual(['picker']);
  other.unmount();
  expect(groupMap).toEqual({});
});
