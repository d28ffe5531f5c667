/*
 * Turns the sale figures of shifts into a card with the order count in its head and a grid of
 * tappable figures below. `createCells` gives each figure a `SaleCell` name, the grid hands the
 * tapped item back, and the card passes just that name to its caller. It keeps no state and opens
 * no page itself, so where a figure leads is decided by whoever renders it.
 */
import { StyleSheet, Text } from 'react-native';
import { type AmountGridItem, AmountGridView } from '@/common/component/business/figureCards/AmountGridView';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { DutySale } from './ClassesCountDataModel';

/** What stands behind a figure of the card. */
export type SaleCell =
  | 'faceAmount'
  | 'credit'
  | 'earlierRepayments'
  | 'collectedCredit'
  | 'expenses'
  | 'otherIncome'
  | 'changedOrders';

/**
 * Carries the name along with what the grid draws, so a tap is told apart by `cell` and labels can
 * be reworded freely.
 */
interface Cell extends AmountGridItem {
  cell: SaleCell;
}

interface ClassesSaleStatisticsCardViewProps {
  sale: DutySale;
  /** The number of orders was tapped. */
  rightClick: () => void;
  onclickItem: (cell: SaleCell) => void;
}

/**
 * The order here is the order on the card: six amounts, then a count that takes a row of its own
 * through `wholeRow`. `styles` is declared further down, which works because this runs at render,
 * after the module has been evaluated; a call at module level above `styles` would throw.
 */
const createCells = (sale: DutySale): Cell[] => [
  { cell: 'faceAmount', desc: '票面总额(元)', value: sale.orderSaleAmount },
  {
    cell: 'credit',
    desc: '赊欠(元)',
    value: sale.creditAmount,
    titleStyle: styles.credit,
  },
  { cell: 'earlierRepayments', desc: '历史还款(元)', value: sale.hisRepayAmount },
  { cell: 'collectedCredit', desc: '赊账代收(元)', value: sale.todayRepayAmount },
  { cell: 'expenses', desc: '当班支出(元)', value: sale.expendAmount },
  { cell: 'otherIncome', desc: '其他收入(元)', value: sale.otherIncomeAmount },
  {
    cell: 'changedOrders',
    desc: '作废/退款/改单/退货',
    value: String(sale.invalidOrChangeCount),
    unit: '单',
    style: styles.wholeRow,
  },
];

/** What shifts have sold, two figures in a row. */
export const ClassesSaleStatisticsCardView = ({
  sale,
  rightClick,
  onclickItem,
}: ClassesSaleStatisticsCardViewProps) => (
  <CardView
    headerTitle={<TitleText>销售统计</TitleText>}
    headerExtra={
      <DimPressArea accessibilityRole="button" style={styles.orders} onPress={rightClick}>
        <Text style={styles.ordersText}>{sale.workCount}笔销售订单</Text>
        <Arrow />
      </DimPressArea>
    }
    content={<AmountGridView data={createCells(sale)} onclickItem={({ cell }) => onclickItem(cell)} />}
  />
);

const styles = StyleSheet.create({
  credit: { color: '#FFA700' },
  wholeRow: bs.setWidth(720),
  orders: { ...bs.rowStartC, alignSelf: 'stretch', ...bs.setPaddingHorizontal(24) },
  ordersText: { ...bs.setFont(28), ...bs.setMarginRight(4), color: color.text_subtitle },
});
