/*
 * Lets the user drag the goods of a form into another order and hands back that order alone, as
 * former places. The rows are taken from the route's parameters once, when the screen mounts. Each
 * release replaces them, and saving reports their ids before the screen closes. Going back, by
 * button or by side swipe, runs through a question that can save or drop the order.
 */
import { useCallback, useState } from 'react';
import { SortableRows } from '@/common/component/listView/SortableRows';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { SortedRow } from './SortedRow';
import { SortingTip } from './SortingTip';
import { type SortedGoods, type SortingPage, takesPart } from './sortedRows';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SortGoodsAndBatch: {
      tag: SortingPage;
      /** All of its goods, in their present order. */
      data: readonly SortedGoods[];
      /** Gets the former places of those that take part, in their new order. */
      onSorted: (order: readonly number[]) => void;
    };
  }
}

/** Puts the goods of a form in another order. */
export function SortGoodsAndBatch(props: ScreenProps<'SortGoodsAndBatch'>) {
  const { tag, data, onSorted } = props.route.params;
  // An id is the place after filtering, not the index in `data`: with the second of four goods
  // left out, the last one gets 2. Whoever applies the order has to count only goods for which
  // `takesPart` holds.
  const [rows, setRows] = useState<readonly { id: number; goods: SortedGoods }[]>(() =>
    data.filter((goods) => takesPart(goods, tag)).map((goods, id) => ({ id, goods })),
  );
  const [isSorted, setIsSorted] = useState(false);

  const leave = () => navigatorTool.close(props);
  const save = () => {
    // Untouched rows are not reported. Once a row was released they are, even if they stand as
    // before: the order is then 0, 1, 2.
    if (isSorted) onSorted(rows.map(({ id }) => id));
    leave();
  };
  // Fewer than two rows have no other order, so there is nothing to ask about.
  const askToLeave = useLeaveQuestion({ value: isSorted && rows.length > 1, keep: save, drop: leave });

  const drawRow = useCallback(
    ({ goods }: { goods: SortedGoods }) => <SortedRow goods={goods} tag={tag} />,
    [tag],
  );
  return (
    <PageContainer
      title={tag === 'GoodsAdd' ? '等级排序' : '货品排序'}
      showBottomLine
      leftItem={{ layout: 'back', onPress: askToLeave }}
      rightItem={{ title: '保存', layout: 'confirm', onPress: save }}
      blockSideslipBack={askToLeave}
    >
      <SortingTip />
      <SortableRows
        data={rows}
        rowHeight={tag === 'SaleGoodAdd' ? tallRow : lowRow}
        gap={gap}
        inset={inset}
        byLongPress
        drawRow={drawRow}
        onReleased={(sorted) => {
          setRows(sorted);
          setIsSorted(true);
        }}
        style={list}
      />
    </PageContainer>
  );
}

const { height: lowRow } = bs.setHeight(104);
const { height: tallRow } = bs.setHeight(144);
const { height: gap } = bs.setHeight(16);
const { width: inset } = bs.setWidth(32);
const list = { flex: 1, backgroundColor: color.background_page_common };
