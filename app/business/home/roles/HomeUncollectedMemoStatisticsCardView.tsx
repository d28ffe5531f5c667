/*
 * Draws a card that consists of its header row alone: a title, a count with its unit, and an
 * arrow. Whether there is a handler decides the tap, the text colour and the arrow together, so
 * the three can't disagree.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { withUnit } from '@/core/figure';

interface HomeUncollectedMemoStatisticsCardViewProps {
  /**
   * Already text; the unit is put behind it here, so '3' reads '3单'.
   */
  count: string;
  /** Without it the row is grey: the stall takes no memo orders. */
  rightClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** How many memo orders wait to be paid. */
export const HomeUncollectedMemoStatisticsCardView = ({
  count,
  rightClick,
  style,
}: HomeUncollectedMemoStatisticsCardViewProps) => (
  <CardView
    border={false}
    headerTitle={<TitleText>未收银码单</TitleText>}
    headerExtra={
      <View style={styles.end}>
        <Text style={[styles.count, !rightClick && styles.inactive]}>{withUnit(count, '单')}</Text>
        <Arrow type={rightClick ? 'greenRight' : 'grayRight'} />
      </View>
    }
    onHeaderClick={rightClick}
    cardStyle={style}
  />
);

/**
 * The inactive style sets the colour only and must follow count in the style array, because later
 * entries win; the other way round the row would keep its active colour.
 */
const styles = StyleSheet.create({
  end: { ...bs.rowStartC, ...bs.setPaddingRight(31) },
  count: { ...bs.setFont(32), color: color.text_enable },
  inactive: { color: '#999999' },
});
