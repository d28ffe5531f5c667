/*
 * Draws the shift card from texts that the caller has already formatted; it calculates nothing and
 * keeps no state. The header and the grid get the same handler, so a tap on the title and a tap on
 * an amount lead to the same place.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AmountGridView } from '@/common/component/business/figureCards/AmountGridView';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { countNote } from '@/core/figure';

interface HomeCashierStatisticsCardViewProps {
  saleAmount: string;
  /**
   * Shown in brackets under the first amount with its unit: '0' becomes '(0单)'.
   */
  saleCount: string;
  income: string;
  /**
   * Takes no argument, so which cell was tapped makes no difference; the cells' type marks go
   * unread here.
   */
  onclick: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What a cashier has sold and taken in since the last hand-over. */
export const HomeCashierStatisticsCardView = ({
  saleAmount,
  saleCount,
  income,
  onclick,
  style,
}: HomeCashierStatisticsCardViewProps) => (
  <CardView
    border={false}
    headerTitle={<TitleText>当班收银统计</TitleText>}
    headerExtra={<Arrow style={styles.arrow} />}
    onHeaderClick={onclick}
    content={
      <AmountGridView
        data={[
          { amount: saleAmount, desc: '票面总额', subDesc: countNote(saleCount, '单'), type: 1 },
          { amount: income, desc: '当班实收', type: 2 },
        ]}
        shoRightArrow={false}
        onclickItem={onclick}
      />
    }
    cardStyle={style}
  />
);

const styles = StyleSheet.create({ arrow: bs.setMarginRight(31) });
