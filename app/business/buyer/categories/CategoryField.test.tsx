/*
 * Checks that an open choice follows its props: the field is opened without categories, drawn
 * again with one, and that one is chosen. `LayerHost` has to be drawn too, as the sheet shows
 * there and not inside the field.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import type { BuyerCategory } from '../state';
import { CategoryField } from './CategoryField';

test('categories that come late join the choice that is open', () => {
  const choose = jest.fn();
  const field = (categories: BuyerCategory[]) => (
    <>
      <CategoryField categories={categories} categoryId={null} onChange={choose} />
      <LayerHost />
    </>
  );
  render(field([]));
  fireEvent.press(screen.getByText('请选择买家分类'));
  screen.getByText('未分类');
  screen.rerender(field([{ id: 2, categoryName: '超市' }]));
  fireEvent.press(screen.getByText('超市'));
  expect(choose.mock.calls).toEqual([[2]]);
  expect(screen.queryByText('未分类')).toBeNull();
});
