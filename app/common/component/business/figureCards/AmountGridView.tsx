import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Operand } from '@/core/num';

/** One figure of the grid. It is shown as it comes: whoever makes the cells formats them. */
export interface AmountGridItem {
  value?: Operand;
  /** Shown when there is no `value`. */
  amount?: Operand;
  /** Right behind the figure, as 单 or 车. */
  unit?: string;
  desc?: string;
  /** Smaller, right behind the description. */
  subDesc?: string;
  /** The caller's own mark of the cell. */
  type?: number;
  titleStyle?: StyleProp<TextStyle>;
  arrow?: 'right' | 'up' | 'down';
  /** What the "?" behind the description explains. */
  rule?: { msg: string };
  /** A width of 720 makes a cell as wide as the grid. */
  style?: StyleProp<ViewStyle>;
}

export interface AmountGridViewProps<Item extends AmountGridItem> {
  data?: readonly Item[];
  /** Without it a tap does nothing. */
  onclickItem?: (item: Item, index: number) => void;
  /** 1 greys the figures: they stand for something that is switched off. */
  itemStyle?: number;
  shoRightArrow?: boolean;
}

const INACTIVE = 1;

const arrowOf = { right: 'grayRight', up: 'grayUp', down: 'grayDown' } as const;

export const figureOf = ({ value, amount }: AmountGridItem) => value || amount || 0;

/** The lines between a cell and its neighbours; none lead out of the grid. */
export function linesOf(index: number, count: number): { right: boolean; bottom: boolean } {
  const lastRow = count - (count % 2 || 2);
  return { right: index % 2 === 0 && index < count - 1, bottom: index < lastRow };
}

/** Large figures over their names, two in a row. */
export function AmountGridView<Item extends AmountGridItem>({
  data = [],
  onclickItem,
  itemStyle = 0,
  shoRightArrow = true,
}: AmountGridViewProps<Item>) {
  const isInactive = itemStyle === INACTIVE;
  return (
    <View style={styles.grid}>
      {data.map((item, index) => {
        const { unit, desc, subDesc, titleStyle, arrow = 'right', rule, style } = item;
        const figure = figureOf(item);
        const lines = linesOf(index, data.length);
        const description = (
          <>
            <Text style={[styles.desc, isInactive && styles.inactive]}>{desc}</Text>
            {subDesc ? (
              <Text numberOfLines={1} style={[styles.subDesc, isInactive && styles.inactive]}>
                {subDesc}
              </Text>
            ) : null}
          </>
        );
        return (
          <DimPressArea
            key={desc}
            accessibilityRole={onclickItem ? 'button' : undefined}
            disabled={!onclickItem}
            style={[styles.cell, lines.right && styles.lineRight, lines.bottom && styles.lineBottom, style]}
            onPress={() => onclickItem?.(item, index)}
          >
            <View style={styles.words}>
              <FittingText style={[styles.figure, isInactive && styles.inactive, titleStyle]}>
                {figure}
                {unit}
              </FittingText>
              {rule ? (
                <DimPressArea
                  accessibilityRole="button"
                  accessibilityLabel={`${desc}的说明`}
                  // Not upwards: the figure there has a page of its own.
                  hitSlop={{ right: 12, bottom: 12, left: 12 }}
                  style={styles.description}
                  onPress={() => Modal.showTip({ title: '提示', message: rule.msg, confirmTitle: '确定' })}
                >
                  {description}
                  <View style={styles.badge}>
                    <Text style={styles.question}>?</Text>
                  </View>
                </DimPressArea>
              ) : (
                <View style={styles.description}>{description}</View>
              )}
            </View>
            {shoRightArrow &&
              (arrow === 'down' && Number(figure) === 0 ? (
                <Image source={img.bottomArrowGray} resizeMode="contain" style={styles.paleArrow} />
              ) : (
                <Arrow type={arrowOf[arrow]} />
              ))}
          </DimPressArea>
        );
      })}
    </View>
  );
}

const line = color.border_common;

const styles = StyleSheet.create({
  grid: { ...bs.setWidth(720), flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' },
  cell: { ...bs.rowSbC, ...bs.setWidth(360), ...bs.setHeight(128), ...bs.setPaddingHorizontal(16) },
  lineRight: { ...bs.setBorderRightWidth(1), borderRightColor: line },
  lineBottom: { ...bs.setBorderBottomWidth(1), borderBottomColor: line },
  words: { flex: 1 },
  figure: { ...bs.setFont(40), fontWeight: '700', color: color.text_green },
  description: { ...bs.rowStartC, ...bs.setMarginTop(8) },
  desc: { ...bs.setFont(26), flexShrink: 0, color: color.text_subtitle },
  subDesc: { ...bs.setFont(22), flexShrink: 1, color: color.text_subtitle },
  inactive: { color: '#999999' },
  badge: {
    ...bs.setSquareImageStyle(28),
    ...bs.setBorderRadius(14),
    ...bs.setMarginLeft(8),
    ...bs.rowCenterC,
    backgroundColor: color.text_gray,
  },
  question: { ...bs.setFont(20), fontWeight: '700', color: color.text_white },
  paleArrow: bs.setSquareImageStyle(32),
});
