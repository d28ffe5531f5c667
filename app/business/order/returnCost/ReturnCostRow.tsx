/*
 * Draws one editable line of returned goods: the name and label on the left, and a price field on
 * the right that carries the unit the price is for. The row holds no state of its own. What is
 * typed or chosen leaves through onChange as a partial change with the row's index, and shows up
 * again once the owner of the list passes down a new item. The exported tag, level function and
 * height let other code address the same fields and reckon with the same row size.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import { costUnitChoices, returnCostUnit } from '@/business/cashier/goodsEntry/ReturnCostUnit';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ReturnCost } from '@/core/api/cashierApi';
import type { Id, Maybe } from '@/core/api/types';
import { PACK_KIND } from '@/core/enums';
import type { Operand } from '@/core/num';

/** A line of returned goods, as the order's page hands it over. */
export interface ReturnCostItem {
  productName?: Maybe<string>;
  packKind?: Maybe<Id>;
  packWeight?: Operand;
  numberUnit?: Maybe<string>;
  /** What the cost is for: with fixed packs 0 a piece or 2 a weight unit, with split packs one of the units. */
  purchaseUnitType?: Maybe<Id>;
  /**
   * Set by choosing a unit on a row whose kind is not ding_zhuang; those rows store the choice in
   * purchaseUnitType instead.
   */
  unitKey?: Maybe<Id>;
  unitList?: ReturnCost['unitList'];
  /** As it came until somebody types another one. */
  purchaseUnitPrice?: Operand;
  returnInventoryId: Id;
}

export const RETURN_COST_KEYBOARD = 'orderEditReturnGood';
/**
 * Gives each row's field its own level on the shared keyboard, so index 2 becomes
 * "orderEditReturnGood-2". Two rows with one index would share a level.
 */
export const levelOf = (index: number): string => `${RETURN_COST_KEYBOARD}-${index}`;

/** A row's height in points. */
export const RETURN_COST_ROW = bs.setHeight(112).height;

/**
 * memo compares these props shallowly, so an unchanged row is skipped only while its item and both
 * callbacks keep their identity between renders.
 */
interface ReturnCostRowProps {
  item: ReturnCostItem;
  index: number;
  /**
   * The change holds just the fields that differ, so the receiver has to merge it into the item at
   * that index.
   */
  onChange: (index: number, change: Partial<ReturnCostItem>) => void;
  /** Called whenever the row is typed into. */
  onFocus: (index: number) => void;
}

/** What one line of returned goods has cost. It is drawn anew only when this line changes. */
export const ReturnCostRow = memo(function ReturnCostRow({
  item,
  index,
  onChange,
  onFocus,
}: ReturnCostRowProps) {
  const { productName, packKind, packWeight, numberUnit, purchaseUnitPrice, purchaseUnitType } = item;
  // The strict comparisons below need a number, even if the id came as text. A missing kind
  // becomes NaN, which equals no pack kind.
  const kind = Number(packKind);
  // returnCostUnit reads the unit from unitType, which the item calls purchaseUnitType, so it is
  // handed over under that name on a copy.
  const unit = <Text style={styles.unit}>{returnCostUnit({ ...item, unitType: purchaseUnitType })}</Text>;
  // With no choices the unit stands as plain text, without arrow or menu.
  const choices = costUnitChoices(item);
  // Choosing "2" on a ding_zhuang row sends { purchaseUnitType: 2 }; on other kinds the value goes
  // into unitKey unconverted.
  const choose = (value: Id) =>
    onChange(
      index,
      kind === PACK_KIND.ding_zhuang ? { purchaseUnitType: Number(value) } : { unitKey: value },
    );
  return (
    <View style={styles.row}>
      <View style={styles.goods}>
        <View style={styles.title}>
          <Text numberOfLines={1} style={[styles.name, styles.cut]}>
            {index + 1}.{productName}
          </Text>
          {kind === PACK_KIND.chai_bao && <Text style={[styles.name, styles.whole]}>-{numberUnit}</Text>}
        </View>
        <GoodsLabel goodsKindType={kind} packWeight={packWeight} style={styles.tag} />
      </View>
      <KeyboardInputText
        keyboradTag={RETURN_COST_KEYBOARD}
        touchLevel={levelOf(index)}
        defaultFocus={index === 0}
        defaultValue={purchaseUnitPrice}
        maxLength={7}
        textAlign="left"
        textFont={36}
        height={80}
        customStyle={styles.price}
        rightDesc={
          choices.length > 0 ? (
            <PopoverMenu veritalModel itemWidth={156} data={choices} onSelect={choose}>
              <View accessibilityLabel="成本单位" style={styles.menu}>
                {unit}
                <Image source={img.topTriangleGray} style={styles.arrow} />
              </View>
            </PopoverMenu>
          ) : (
            <View style={styles.menu}>{unit}</View>
          )
        }
        onFocus={() => onFocus(index)}
        onValueChange={(typed) => onChange(index, { purchaseUnitPrice: typed })}
      />
    </View>
  );
});

/**
 * A long product name shrinks and is cut, while the unit after it keeps its full width.
 */
const styles = StyleSheet.create({
  row: {
    height: RETURN_COST_ROW,
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(24),
    ...bs.setBorderBottomWidth(1.5),
    borderBottomColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  goods: { flex: 1, alignItems: 'flex-start', ...bs.setMarginRight(16) },
  title: { flexDirection: 'row', alignSelf: 'stretch' },
  cut: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  name: { ...bs.setFont(32), fontWeight: '700', color: color.text_main_color },
  tag: bs.setMarginTop(4),
  price: { ...bs.setWidth(368), ...bs.setHeight(80) },
  menu: { ...bs.rowStartC, ...bs.setHeight(76) },
  unit: { ...bs.setFont(28), color: color.text_title },
  arrow: { ...bs.setSquareImageStyle(24), ...bs.setMarginLeft(8) },
});
