/*
 * Draws the card of goods that come in: a head with position, name and supplier, and below it the
 * lines of figures that the page asks for. It keeps no state. Figures are read from the goods by
 * readFigure, and whatever the user does goes up through CardActions and comes back as new props.
 * Goods that are disabled are shown, but nothing on their card can be pressed or typed into. The
 * styles and cardHeight use the same measures, so that the list can know a card's height without
 * measuring it.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import { PURCHASE_UNIT, type StockInGoodsItem } from '../models';
import { supplierOf } from '../stockIn/stockInRows';
import type { CardField } from './cardFields';
import { readFigure } from './enterFigure';
import { FIELD_HEIGHT, FigureField, labelText } from './FigureField';
import { inputType } from './inputType';

/**
 * For all figures but the purchase amount. An amount such as 12345.67 has eight characters and
 * wouldn't fit.
 */
const LONGEST_FIGURE = 7;
/** A truck costs tens of thousands: without its last cents that would be another amount. */
const LONGEST_AMOUNT = 10;

/** What a card tells its page. The same functions at each drawing, so that a key redraws one card. */
export interface CardActions {
  /**
   * The only one without a row: the page gets back the field that it gave in lines.
   */
  enter: (field: CardField, text: string) => void;
  priceBy: (row: number, purchaseUnitType: number) => void;
  focus: (row: number) => void;
  chooseSupplier: (row: number) => void;
}

interface GoodsCardProps extends CardActions {
  goods: StockInGoodsItem;
  /**
   * Counted from 0 and sent up like that; the badge shows one more.
   */
  row: number;
  /**
   * Each inner list is a line of boxes side by side. The number of lines has to be the one given
   * to cardHeight. New arrays at each drawing would defeat the memo.
   */
  lines: readonly (readonly CardField[])[];
  /** The input that is typed into, if it is one of this card. */
  focused: string | undefined;
  showSupplier: boolean;
}

/** Goods that come in, with their figures. */
export const GoodsCard = memo(function GoodsCard({
  goods,
  row,
  lines,
  focused,
  showSupplier,
  ...actions
}: GoodsCardProps) {
  // Only a status of exactly 0 disables; goods without a status can be edited.
  const isDisabled = goods.productStatus === 0;
  // While one of its boxes has the focus the card itself can't be pressed, as that would ask for
  // the focus again. Its boxes and menus still work.
  const isCurrent = focused !== undefined;
  const textColor = isDisabled && styles.disabled;

  // Gives a text such as "数量(件)", or the unit menu for the price of fixed packs. The kind of
  // result matters: FigureField makes a text lead to the box, but leaves an element its own press.
  // Disabled goods get the price label as a text, so no menu opens.
  const labelOf = ({ desc, unit, type }: CardField) => {
    const hasPriceUnits = type === inputType.purchaseUnitPrice && goods.packKind === PACK_KIND.ding_zhuang;
    if (!hasPriceUnits) return `${desc}(${unit})`;
    if (isDisabled) return priceLabel(goods);
    return <PriceUnitMenu goods={goods} onChange={(unitType) => actions.priceBy(row, unitType)} />;
  };

  return (
    <DimPressArea
      testID={`goods-${row}`}
      activeOpacity={1}
      disabled={isDisabled || isCurrent}
      style={styles.card}
      onPress={() => actions.focus(row)}
    >
      <View style={styles.head}>
        <View style={[styles.badge, isCurrent && styles.currentBadge, isDisabled && styles.besideRibbon]}>
          <Text style={[styles.position, isCurrent && styles.currentPosition]}>{row + 1}</Text>
        </View>
        <Text numberOfLines={2} style={[styles.name, textColor]}>
          {goods.productName}
        </Text>
        <GoodsLabel goodsKindType={goods.packKind} packWeight={goods.packWeight} disable={isDisabled} />
        {showSupplier && (
          <DimPressArea
            accessibilityRole="button"
            disabled={isDisabled}
            style={styles.supplier}
            onPress={() => actions.chooseSupplier(row)}
          >
            <Text numberOfLines={1} style={[styles.supplierName, textColor]}>
              {supplierOf(goods).name}
            </Text>
            {!isDisabled && (
              <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />
            )}
          </DimPressArea>
        )}
      </View>
      {lines.map((fields, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines keep their places
        <View key={line} style={styles.line}>
          {fields.map((field) => (
            <FigureField
              key={field.level}
              label={labelOf(field)}
              level={field.level}
              value={readFigure(goods, field).value}
              hasFocus={focused === field.level}
              isReadOnly={isDisabled}
              maxLength={field.type === inputType.purchaseAmount ? LONGEST_AMOUNT : LONGEST_FIGURE}
              onChange={(text) => actions.enter(field, text)}
            />
          ))}
        </View>
      ))}
      {isDisabled && <CornerRibbon text="停用" />}
    </DimPressArea>
  );
});

/** What the price of fixed packs may be for. */
const priceUnits = ({ numberUnit }: StockInGoodsItem) => [
  { value: PURCHASE_UNIT.piece, title: `元/${numberUnit || '件'}` },
  { value: PURCHASE_UNIT.weight, title: `元/${configManager.getWeightUnit()}` },
];

/**
 * Takes the units by position, so piece has to stay first in priceUnits. Any type but weight, an
 * unset one included, reads as piece: with the unit 箱 the label is "采购单价(元/箱)".
 */
function priceLabel(goods: StockInGoodsItem): string {
  const [byPiece, byWeight] = priceUnits(goods);
  const { title } = goods.purchaseUnitType === PURCHASE_UNIT.weight ? byWeight : byPiece;
  return `采购单价(${title})`;
}

interface PriceUnitMenuProps {
  goods: StockInGoodsItem;
  onChange: (purchaseUnitType: number) => void;
}

/**
 * The label is at once the button of the menu and the sign of the present choice. It changes only
 * when the goods come back with another purchaseUnitType.
 */
function PriceUnitMenu({ goods, onChange }: PriceUnitMenuProps) {
  return (
    <PopoverMenu
      veritalModel
      itemWidth={180}
      placement="auto"
      data={priceUnits(goods)}
      onSelect={(value) => onChange(Number(value))}
    >
      <View style={styles.menu}>
        <Text numberOfLines={1} style={styles.menuLabel}>
          {priceLabel(goods)}
        </Text>
        <Image source={img.bottomArrowGreen} resizeMode="contain" style={styles.menuArrow} />
      </View>
    </PopoverMenu>
  );
}

// The list has to know how high its cards are. In design units.
const HEAD = 96;
/**
 * Lies below each line, the last one too, so cardHeight counts it once per line.
 */
const LINE_GAP = 16;
/**
 * Stands in no style. The card stretches to the height it is given, and this is what remains below
 * the last line.
 */
const PADDING = 12;
/**
 * Space above the card, counted as part of its height.
 */
const CARD_GAP = 16;

/**
 * Two lines take 16 + 96 + 2 × (116 + 16) + 12 = 388 design units, which bs.setHeight turns into
 * the height on this screen. A measure that is changed in the styles alone would put the list's
 * reckoning out.
 */
export const cardHeight = (lines: number): number =>
  bs.setHeight(CARD_GAP + HEAD + lines * (FIELD_HEIGHT + LINE_GAP) + PADDING).height;

/**
 * The head has a fixed height of 96, which two name lines of 40 fit into. A long name gives way,
 * while the supplier keeps its width, up to 240, and is pushed to the right edge. The hidden
 * overflow cuts the ribbon at the round corners.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    ...bs.setMarginTop(CARD_GAP),
    ...bs.setMarginHorizontal(24),
    ...bs.setPaddingHorizontal(24),
    ...bs.setBorderRadius(12),
    backgroundColor: color.background_white_common,
    overflow: 'hidden',
  },
  head: { ...bs.rowStartC, ...bs.setHeight(HEAD), columnGap: bs.setWidth(12).width },
  badge: {
    ...bs.rowCenterC,
    ...bs.setHeight(40),
    ...bs.setMinWidth(40),
    ...bs.setPaddingHorizontal(6),
    ...bs.setBorderRadius(20),
    backgroundColor: color.background_page_common,
  },
  besideRibbon: bs.setMarginLeft(20),
  currentBadge: { backgroundColor: color.background_green_common },
  position: { ...bs.setFont(26), fontWeight: '600', color: color.text_subtitle },
  currentPosition: { color: color.text_white },
  name: {
    flexShrink: 1,
    ...bs.setFont(32),
    lineHeight: bs.setHeight(40).height,
    fontWeight: '600',
    color: color.text_main_color,
  },
  disabled: { color: color.lightGray999999 },
  supplier: {
    ...bs.rowStartC,
    flexShrink: 0,
    marginLeft: 'auto',
    ...bs.setMaxWidth(240),
    ...bs.setHeight(52),
    ...bs.setPaddingHorizontal(16),
    ...bs.setBorderRadius(26),
    backgroundColor: color.background_page_common,
  },
  supplierName: { flexShrink: 1, ...bs.setFont(26), color: color.text_subtitle },
  arrow: { ...bs.setSquareImageStyle(24), ...bs.setMarginLeft(4) },
  line: { flexDirection: 'row', columnGap: bs.setWidth(16).width, ...bs.setMarginBottom(LINE_GAP) },
  menu: bs.rowStartC,
  menuLabel: { ...labelText, flexShrink: 1, color: color.text_green },
  menuArrow: { ...bs.setSquareImageStyle(20), ...bs.setMarginLeft(6) },
});
