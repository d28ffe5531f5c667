import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { ROW_HEIGHT } from './useRowWindow';

const heightOf = (units: number) => ({ height: Math.round(bs.setHeight(units).height) });

/** The tables of what shifts have sold. All parts of a row are equally high, whatever stands in them. */
export const tableStyles = StyleSheet.create({
  table: { backgroundColor: color.background_white_common },
  row: {
    ...bs.rowStartC,
    height: ROW_HEIGHT,
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
  },
  head: { ...heightOf(82), borderBottomColor: '#E3E9F2', backgroundColor: '#F0F4FA' },
  totals: heightOf(96),
  title: { ...bs.setFont(26), fontWeight: '500', color: color.text_subtitle },
  name: {
    ...bs.setFont(28),
    // Figures beside Chinese letters would stand higher.
    lineHeight: bs.setHeight(40).height,
    fontWeight: '500',
    color: color.text_main_color,
  },
  time: { ...bs.setFont(22), ...bs.setMarginTop(4), color: color.text_placeholder },
  figure: { ...bs.setFont(26), fontVariant: ['tabular-nums'], color: color.text_main_color },
  bold: { fontWeight: '700' },
});
