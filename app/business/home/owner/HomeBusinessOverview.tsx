import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { TitleText } from '../../../common/component/texts/ListTexts';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { AmountGridView } from '../../statistics/cards/AmountGridView';
import { CardView } from '../../statistics/cards/CardView';
import { getHoursNote } from '../parts/getHoursNote';
import type { BusinessItem } from './businessFigures';

interface HomeBusinessOverviewProps {
  data?: readonly BusinessItem[];
  /** Without it taps do nothing. */
  onclickItem?: (item: BusinessItem, index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** The amounts of the stall's day, two by two. */
export const HomeBusinessOverview = ({ data, onclickItem, style }: HomeBusinessOverviewProps) => (
  <CardView
    border={false}
    headerTitle={
      <View style={styles.title}>
        <TitleText>今日营业概况</TitleText>
        <Text numberOfLines={1} style={styles.note}>
          {getHoursNote()}
        </Text>
      </View>
    }
    content={<AmountGridView data={data} onclickItem={onclickItem} />}
    cardStyle={style}
  />
);

const styles = StyleSheet.create({
  title: bs.rowStartC,
  note: { ...bs.setFont(28), flexShrink: 1, color: color.text_subtitle },
});
