/*
 * Draws two figures of the day side by side, both read from the home figures in the store by way
 * of one reader. The card loads nothing itself: it shows what the home page's loads have put there
 * and is drawn again when that changes. The credit given leads on to a list of orders, while the
 * repayments have no onPress and stay plain text.
 */
import { type ColorValue, Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { ORDER_STATUS_ENUM } from '@/core/constants';
import { countNote, createFigureReader } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppSelector } from '@/core/store/hooks';

interface FigureProps {
  title: string;
  amount: string;
  /**
   * Comes behind the title in brackets: 2 makes 买家赊欠(2人).
   */
  count: string;
  tint: ColorValue;
  /** Without it the figure leads nowhere. */
  onPress?: () => void;
}

/**
 * Whether onPress is given decides the role, the press and the arrow together, so a figure that
 * leads nowhere neither looks nor sounds like a button.
 */
const Figure = ({ title, amount, count, tint, onPress }: FigureProps) => (
  <DimPressArea
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    style={styles.figure}
    onPress={onPress}
  >
    <FittingText style={[styles.amount, { color: tint }]}>{amount}</FittingText>
    <View style={styles.words}>
      <Text style={styles.label}>{title + countNote(count, '人')}</Text>
      {onPress && <Image source={img.iconRightArrowGray} style={styles.arrow} />}
    </View>
  </DimPressArea>
);

/** Credit that was given today, and what came back of earlier credit. */
export function MiniCreditOverviewCard({ navigation }: Pick<PageProps, 'navigation'>) {
  // Made from the figures of this render; each amount and count below is picked out of them by a
  // small function.
  const read = createFigureReader(useAppSelector(({ home }) => home.figures));
  // Opens the same page, under the same title, as the order shortcut of the home page; type and
  // searchType are what set the two ways apart.
  const openCredit = () =>
    navigatorTool.setProps({ navigation }).push('OrderManage', {
      title: '全部订单',
      type: 'day',
      searchType: ORDER_STATUS_ENUM.CREDIT,
    });
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Image source={img.iconIncomeTrendOrange} style={styles.icon} />
        <Text style={styles.title}>今日赊欠概况</Text>
      </View>
      <View style={styles.figures}>
        <Figure
          title="买家赊欠"
          amount={read(({ todayCreditAmount }) => todayCreditAmount)}
          count={read(({ todayCreditBuyers }) => todayCreditBuyers)}
          tint={color.text_importantAmount}
          onPress={openCredit}
        />
        <Figure
          title="历史还款"
          amount={read(({ historyRepayAmount }) => historyRepayAmount)}
          count={read(({ historyRepayBuyers }) => historyRepayBuyers)}
          tint={color.text_green}
        />
      </View>
    </View>
  );
}

/**
 * With flex: 1 on each figure the two share the width evenly, however long their amounts are.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setMarginHorizontal(16),
    ...bs.setMarginTop(16),
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
  },
  header: { ...bs.rowStartC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(16) },
  icon: bs.setSquareImageStyle(48),
  title: { ...bs.setMarginLeft(12), ...bs.setFont(32), fontWeight: '700', color: color.text_main_title },
  figures: { flexDirection: 'row', ...bs.setPaddingBottom(24) },
  figure: { flex: 1, alignItems: 'center', ...bs.setPaddingVertical(8), ...bs.setPaddingHorizontal(16) },
  amount: { ...bs.setFont(44), fontWeight: '700' },
  words: { ...bs.rowCenterC, ...bs.setMarginTop(8) },
  label: { ...bs.setFont(28), color: color.text_subtitle },
  arrow: bs.setSquareImageStyle(28),
});
