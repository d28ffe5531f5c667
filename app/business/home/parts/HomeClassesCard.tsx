/*
 * Draws two rows of names out of home.figures in the store, inside one press area that opens the
 * ChooseClasses page. It loads nothing itself and is drawn anew when the figures in the store
 * change. The permission decides whether there is a card at all, while figures that haven't come
 * yet only change the text in the rows.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { TitleText } from '@/common/component/texts/ListTexts';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Maybe } from '@/core/api/types';
import { UNKNOWN } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector } from '@/core/store/hooks';
import { Permission } from '@/login/permissions/permissionKeys';
import { umAnalyticOnEvent } from '@/platform/analytics';
import type { HomeBodyProps } from './HomeBodyProps';
import { usePermission } from './usePermission';

interface ShiftRowProps {
  tag: string;
  colour: string;
  /** Undefined until they have come. */
  names: Maybe<readonly string[]> | undefined;
}

/**
 * Three cases are kept apart: undefined shows UNKNOWN, null or an empty list shows 无, and ['A',
 * 'B'] reads A、B. The test for undefined has to come first, or it would end as 无 too. An empty
 * list joins to '', which || turns into 无. Both texts that stand in for names take the subtitle
 * colour.
 */
const ShiftRow = ({ tag, colour, names }: ShiftRowProps) => (
  <View style={styles.row}>
    <View style={[styles.tag, { borderColor: colour }]}>
      <Text style={[styles.tagText, { color: colour }]}>{tag}</Text>
    </View>
    <Text numberOfLines={1} style={[styles.names, !names?.length && styles.none]}>
      {names === undefined ? UNKNOWN : names?.join('、') || '无'}
    </Text>
  </View>
);

interface HomeClassesCardProps extends HomeBodyProps {
  /**
   * Applied after the card's own style, so it can override the transparent background.
   */
  style?: StyleProp<ViewStyle>;
}

/** Who has handed over today's takings, and who hasn't yet. */
export function HomeClassesCard({ navigation, style }: HomeClassesCardProps) {
  const figures = useAppSelector(({ home }) => home.figures);
  const isAllowed = usePermission(Permission.PERMISSION_CLASSES_COUNT_ENTER);
  // This return stands after the hooks, because React needs them in the same order at every
  // drawing.
  if (!isAllowed) return null;

  const goPage = () => {
    umAnalyticOnEvent('homeTodayClassesCountClick');
    navigatorTool.setProps({ navigation }).push('ChooseClasses');
  };
  // Undefined figures pass through && as they are, so the rows show UNKNOWN. Once there are
  // figures, ?? null turns a list they lack into null, which reads 无; without it that row would
  // look as if it were still waiting.
  return (
    <CardView
      border={false}
      headerIcon={img.iconClassesCountGreen}
      headerTitle={<TitleText>今日班次统计</TitleText>}
      cardStyle={[styles.card, style]}
      contentStyle={styles.content}
      content={
        <DimPressArea accessibilityRole="button" style={styles.box} onPress={goPage}>
          <View style={styles.rows}>
            <ShiftRow tag="未交账" colour="#FFA700" names={figures && (figures.onDutyNameList ?? null)} />
            <ShiftRow tag="已交账" colour="#1C9E5F" names={figures && (figures.handNameList ?? null)} />
          </View>
          <Arrow />
        </DimPressArea>
      }
    />
  );
}

/**
 * The names take the rest of the row on a single line, so a long list is cut at its end and the
 * row keeps its height.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: 'transparent' },
  content: {
    ...bs.setMarginHorizontal(16),
    ...bs.setBorderRadius(16),
    borderTopWidth: 0,
    backgroundColor: color.background_white_common,
  },
  box: { ...bs.rowSbC, ...bs.setPaddingHorizontal(16), ...bs.setPaddingVertical(12) },
  rows: { flex: 1 },
  row: { ...bs.rowStartC, ...bs.setHeight(65) },
  tag: {
    ...bs.rowCenterC,
    ...bs.setRectangleImageStyle(112, 48),
    ...bs.setBorderWidth(4),
    ...bs.setBorderRadius(8),
  },
  tagText: { ...bs.setFont(26), fontWeight: '500' },
  names: { ...bs.setMarginLeft(16), ...bs.setFont(28), flex: 1, color: color.text_main_title },
  none: { color: color.text_subtitle },
});
