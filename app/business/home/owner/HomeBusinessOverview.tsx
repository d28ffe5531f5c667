/*
 * Puts today's amounts into a borderless card, with TodayTitle as its header and AmountGridView as
 * its content. It reads no store and keeps no state: whoever renders it supplies the items and
 * decides whether taps lead anywhere.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { AmountGridView } from '@/common/component/business/figureCards/AmountGridView';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { TodayTitle } from '../parts/TodayTitle';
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
    headerTitle={<TodayTitle title="今日营业概况" />}
    content={<AmountGridView data={data} onclickItem={onclickItem} />}
    cardStyle={style}
  />
);
