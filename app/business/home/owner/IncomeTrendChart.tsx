/*
 * Draws the trend held in the store as a card with bars, and lets the person switch between two
 * kinds of trend. A tap dispatches getIncomeTrend, and the new days come back through the store,
 * not through the result of the call. The result serves to tell the person of a failure. With
 * hideTab the card just shows whichever trend is loaded.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getIncomeTrend } from '../homeFigures';
import { TrendBars } from './TrendBars';
import { createIncomeTrendDataWithData } from './trendScale';

/**
 * The type is what getIncomeTrend is asked for and what trendType in the store is compared with,
 * so both must use the same numbers.
 */
const tabs = [
  { type: 1, title: '票面总额' },
  { type: 2, title: '赊欠额' },
];

interface IncomeTrendChartProps {
  title?: string;
  /**
   * Leaves out the tabs and with them the way to switch from here.
   */
  hideTab?: boolean;
}

/** The stall's past days. Whoever shows it loads the trend; the tabs load the other one. */
export function IncomeTrendChart({ title = '七日收入趋势', hideTab = false }: IncomeTrendChartProps) {
  const dispatch = useAppDispatch();
  const trendData = useAppSelector(({ home }) => home.trendData);
  // The highlighted tab follows this value and not the tap itself, so it changes when the store
  // does.
  const trendType = useAppSelector(({ home }) => home.trendType);
  const days = createIncomeTrendDataWithData(trendData);
  // Without days the whole card is left out, tabs included, so the first trend has to be loaded
  // from outside. The return stands below the hooks, which must run in the same order at each
  // render.
  if (days.length === 0) return null;
  const show = async (type: number) => {
    // The thunk resolves to the reply even when its code reports a failure, so the code has to be
    // looked at here.
    const result = await dispatch(getIncomeTrend(type));
    if (result.code !== 200) tellOfFailure(result);
  };
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Image source={img.iconIncomeTrendOrange} style={styles.icon} />
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {!hideTab &&
          tabs.map(({ type, title: tab }) => (
            <DimPressArea
              key={type}
              accessibilityRole="tab"
              aria-selected={type === trendType}
              hitSlop={8}
              style={styles.tab}
              onPress={() => void show(type)}
            >
              <Text style={[styles.tabText, type === trendType && styles.chosen]}>{tab}</Text>
            </DimPressArea>
          ))}
      </View>
      <View style={styles.area}>
        <TrendBars days={days} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...bs.setMarginHorizontal(16), ...bs.setBorderRadius(16), backgroundColor: '#F5F5F5' },
  // Its icon stands below those of the cards above it.
  header: { ...bs.rowStartC, ...bs.setHeight(88), ...bs.setPaddingLeft(6) },
  icon: bs.setSquareImageStyle(48),
  title: {
    ...bs.setMarginLeft(12),
    ...bs.setFont(32),
    flex: 1,
    fontWeight: '700',
    color: color.text_main_title,
  },
  tab: { ...bs.rowCenterC, ...bs.setWidth(135), ...bs.setHeight(50) },
  tabText: { ...bs.setFont(32), fontWeight: '400', color: '#999999' },
  chosen: { fontWeight: '700', color: '#01B755' },
  area: { ...bs.setWidth(718), ...bs.setBorderRadius(16), backgroundColor: color.background_white_common },
});
