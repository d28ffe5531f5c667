/*
 * Checks which cells of a table are drawn again, which rows stay mounted and where a press ends
 * up. Render functions and effect cleanups write names into lists, and the tests compare those
 * lists after each new drawing. The last test draws a single `Row` without the table around it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { DimPressArea } from '../press/DimPressArea';
import { FixedTable } from './FixedTable';
import type { FixedTableColumn } from './FixedTableColumn';
import { Row } from './Row';

interface Goods {
  name: string;
  stock: number;
}

/**
 * Rows are keyed by the record object, so these stay the same objects throughout; a copy such as
 * `{ ...pears, stock: 2 }` counts as another row.
 */
const apples = { name: '苹果', stock: 3 };
const pears = { name: '梨', stock: 5 };
const plums = { name: '李子', stock: 4 };

const gone: string[] = [];

/**
 * Writes its name into `gone` when it is unmounted, which shows whether a sorted row was moved or
 * built anew.
 */
function Name({ name }: Goods) {
  useEffect(() => () => void gone.push(name), [name]);
  return <Text>{name}</Text>;
}

test('a changed record redraws its row alone, and sorting moves rows that stay alive', () => {
  const drawn: string[] = [];
  const columns: FixedTableColumn<Goods>[] = [
    { key: 'name', title: '货品', render: (_value, goods) => <Name {...goods} /> },
    {
      key: 'stock',
      title: '库存',
      // Two parameters matter here: a `render` that takes a third, the place, is drawn again when
      // its row moves, and the sort below would then fill `drawn`.
      render: (stock, { name }) => {
        drawn.push(name);
        return <Text>{String(stock)}</Text>;
      },
    },
    { key: 'place', title: '序号', render: (_value, _goods, index) => <Text>第{index + 1}行</Text> },
    { key: 'hidden', title: '' },
  ];
  // As callers do it: other functions and lists with each drawing, the same columns in them.
  const table = (data: Goods[]) => (
    <FixedTable
      leftFixed
      columns={columns.filter(({ title }) => title)}
      data={data}
      onRowPress={() => undefined}
      rowStyle={() => undefined}
    />
  );
  const { rerender } = render(table([apples, pears, plums]));
  const changesWith = (data: Goods[]) => {
    // The one list is emptied and returned each time, so a result has to be compared before the
    // next call.
    drawn.length = 0;
    rerender(table(data));
    return drawn;
  };
  expect(changesWith([apples, pears, plums])).toEqual([]);
  expect(changesWith([apples, { ...pears, stock: 2 }, plums])).toEqual(['梨']);
  // Going back to the old record is a change as well, so `梨` is drawn once more.
  expect(changesWith([apples, pears, plums])).toEqual(['梨']);
  // Both swaps of the pears record unmounted its `Name`; those entries have to go before the sort
  // is judged.
  gone.length = 0;
  expect(changesWith([plums, pears, apples])).toEqual([]);
  expect(gone).toEqual([]);
  expect(screen.getAllByText(/^\d$/).map(({ props }) => props.children)).toEqual(['4', '5', '3']);
  // The place column takes the index, so its numbers follow the new order. Its text has three
  // children, 第, the number and 行, hence the join.
  expect(screen.getAllByText(/^第/).map(({ props }) => props.children.join(''))).toEqual([
    '第1行',
    '第2行',
    '第3行',
  ]);
});

test('a press on a row opens it, one on a control in it or on a pinned cell does not', () => {
  const open = jest.fn();
  const showRemark = jest.fn();
  const columns: FixedTableColumn<Goods>[] = [
    { key: 'name', title: '货品' },
    { key: 'stock', title: '库存' },
    {
      key: 'remark',
      title: '备注',
      render: () => (
        <DimPressArea onPress={showRemark}>
          <Text>先卖</Text>
        </DimPressArea>
      ),
    },
  ];
  render(<FixedTable leftFixed columns={columns} data={[apples, pears]} onRowPress={open} />);
  fireEvent.press(screen.getByText('5'));
  expect(open.mock.calls).toEqual([[pears, 1]]);
  // `leftFixed` pins the name column, and pinned cells get no row handler. The next press meets
  // the control's own handler first, so `open` stays at one call.
  fireEvent.press(screen.getByText('梨'));
  fireEvent.press(screen.getAllByText('先卖')[1]);
  expect(open).toHaveBeenCalledTimes(1);
  expect(showRemark).toHaveBeenCalledTimes(1);
});

test('totals stand below an empty table, with an empty place under columns that have none', () => {
  const columns: FixedTableColumn<Goods>[] = [
    { key: 'name', title: '货品' },
    { key: 'stock', title: '库存', width: 100, renderFooter: () => <Text>共0</Text> },
  ];
  const { rerender } = render(<FixedTable columns={columns} />);
  screen.getByText('共0');
  rerender(<FixedTable columns={columns} hideFooter />);
  expect(screen.queryByText('共0')).toBeNull();
  screen.getByText('库存');
});

test('cells that share a record draw a field each', () => {
  // The place picks the field in the order of the record: place 0 gives `苹果`, place 1 gives 3.
  const draw = jest.fn((_row: number, place: number, goods: unknown) => (
    <Text>{Object.values(goods as Goods)[place]}</Text>
  ));
  render(<Row index={4} cellNumber={2} data={apples} renderItem={draw} />);
  expect(draw.mock.calls).toEqual([
    [4, 0, apples],
    [4, 1, apples],
  ]);
  screen.getByText('苹果');
  screen.getByText('3');
});
