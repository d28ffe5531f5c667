/*
 * Draws two sums of the day, each with its number of orders below, and reports which of them was
 * tapped. The mark that a cell carries as its type comes back with the tap, so the caller can tell
 * sales from credit without knowing the labels. The handler is also the switch for the look:
 * whether it is there picks the item style.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { AmountGridView } from '@/common/component/business/figureCards/AmountGridView';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { countNote } from '@/core/figure';
import { TodayTitle } from '../parts/TodayTitle';

/** The cells' own marks. */
export const MEMO_FIGURE = { sales: 1, credit: 3 } as const;
/**
 * Derived from the values, so it is 1 | 3, and a mark added above joins it by itself. This needs
 * the "as const": without it the type would widen to number.
 */
type MemoFigure = (typeof MEMO_FIGURE)[keyof typeof MEMO_FIGURE];

interface HomeMemoStatisticsCardViewProps
  extends Record<'saleAmount' | 'saleCount' | 'creditAmount' | 'creditCount', string> {
  /** Without it the figures are grey: the stall takes no memo orders. */
  onclickItem?: (item: { type: MemoFigure }) => void;
  style?: StyleProp<ViewStyle>;
}

/** What the memo orders have come to that became sales today. */
export const HomeMemoStatisticsCardView = ({
  saleAmount,
  saleCount,
  creditAmount,
  creditCount,
  onclickItem,
  style,
}: HomeMemoStatisticsCardViewProps) => (
  <CardView
    border={false}
    headerTitle={<TodayTitle title="今日开码单转收银" />}
    content={
      <AmountGridView
        data={[
          {
            amount: saleAmount,
            desc: '票面总额',
            subDesc: countNote(saleCount, '单'),
            type: MEMO_FIGURE.sales,
          },
          {
            amount: creditAmount,
            desc: '赊欠额',
            subDesc: countNote(creditCount, '单'),
            type: MEMO_FIGURE.credit,
          },
        ]}
        itemStyle={onclickItem ? 0 : 1}
        onclickItem={onclickItem}
      />
    }
    cardStyle={style}
  />
);
