import { useDrawnRows } from '@/common/component/listView/useDrawnRows';
import { ORDER_TYPE } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { MemoBlock } from './MemoBlock';
import { MemoLineCard } from './MemoLineCard';
import { MemoOrderFee } from './MemoOrderFee';

/** The goods of the memo order on show, and the fee on all of it. */
export function MemoGoodsList() {
  const memo = useAppSelector(({ orderDetailForCode }) => orderDetailForCode.orderDetailForCodeData);
  const lines = memo.productVOList ?? [];
  const drawn = useDrawnRows(lines.length);
  if (Number(memo.orderType) === ORDER_TYPE.whiteOrder) return null;
  return (
    <MemoBlock title="货品明细">
      {lines.slice(0, drawn).map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines have places, not names
        <MemoLineCard key={index} line={line} place={index + 1} />
      ))}
      <MemoOrderFee memo={memo} />
    </MemoBlock>
  );
}
