/*
 * Draws one row for each kind of basket, with a field for the count and one for the price. The
 * list belongs to the parent: typed text goes through enter to onChange as a function over the
 * parent's list, and the new list comes back as props. Focus is reported the same way, as a
 * position worked out from the row's index.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KeyboardInputText } from '@/base/common/components/VRNKeyboard2.0/KeyboardInputText';
import type { CreditBasketItem } from '@/business/cashier/checkout/amounts/types';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useSteady } from '@/core/useSteady';
import { BASKET_KEYBOARD, countLevel, cutCount, isTooDear, priceLevel } from './basketEntry';

interface BasketRowsProps<Basket extends CreditBasketItem> {
  baskets: readonly Basket[];
  /** Shows how many of each kind the buyer owes. */
  showsOwed: boolean;
  onChange: (change: (baskets: readonly Basket[]) => Basket[]) => void;
  /** Called with the top of the row, in points, whenever it is typed into. */
  onFocus?: (top: number) => void;
}

/** A row's height in points. */
export const BASKET_ROW = bs.setHeight(120).height;

/** The kinds of baskets with how many come back and what one is worth. A key draws the row that it is typed into. */
export function BasketRows<Basket extends CreditBasketItem>({
  baskets,
  showsOwed,
  onChange,
  onFocus,
}: BasketRowsProps<Basket>) {
  // Works on the list that the parent hands in, not on the baskets of this render. Only the basket
  // at the index is copied; the others stay the same objects, so their memoized rows can be
  // skipped.
  const enter = useSteady((index: number, entry: Entry) =>
    onChange((list) => list.map((basket, place) => (place === index ? { ...basket, ...entry } : basket))),
  );
  // Needs rows of equal height: index 0 gives 0, index 2 gives twice BASKET_ROW.
  const focus = useSteady((index: number) => onFocus?.(index * BASKET_ROW));
  // The name serves as key only where the type is null or undefined. Keys must differ within the
  // list, or React mixes up the rows and what was typed into them.
  return baskets.map((basket, index) => (
    <BasketRow
      key={basket.basketType ?? basket.basketName}
      basket={basket}
      index={index}
      showsOwed={showsOwed}
      enter={enter}
      focus={focus}
    />
  ));
}

/**
 * Holds just the field that was typed into, so the spread in enter leaves the other number alone.
 */
type Entry = Partial<Pick<CreditBasketItem, 'basketCount' | 'basketUnitPrice'>>;

interface BasketRowProps extends Pick<BasketRowsProps<CreditBasketItem>, 'showsOwed'> {
  /** Another one with each key, also when the cut number stays the same: a field keeps what was typed until then. */
  basket: CreditBasketItem;
  index: number;
  enter: (index: number, entry: Entry) => void;
  focus: (index: number) => void;
}

/**
 * Takes its index as a prop so that all rows can share one enter and one focus. The count goes
 * through cutCount before it is stored, whereas a price is stored as typed and only marked when
 * isTooDear says so.
 */
const BasketRow = memo(function BasketRow({ basket, index, showsOwed, enter, focus }: BasketRowProps) {
  return (
    <View style={[styles.row, index > 0 && styles.separated]}>
      <View style={styles.kind}>
        <Text numberOfLines={1} style={styles.name}>
          {basket.basketName}
        </Text>
        {showsOwed && <Text style={styles.owed}>欠 {basket.creditCount || 0}个</Text>}
      </View>
      <KeyboardInputText
        keyboradTag={BASKET_KEYBOARD}
        touchLevel={countLevel(index)}
        defaultFocus={index === 0}
        defaultValue={basket.basketCount || '0'}
        maxLength={10}
        leftDesc="数量"
        leftStyle={styles.caption}
        textFont={36}
        customStyle={styles.count}
        onFocus={() => focus(index)}
        onValueChange={(typed) => enter(index, { basketCount: cutCount(typed) })}
      />
      <KeyboardInputText
        keyboradTag={BASKET_KEYBOARD}
        touchLevel={priceLevel(index)}
        defaultValue={basket.basketUnitPrice || '0'}
        maxLength={9}
        leftDesc="单价"
        leftStyle={styles.caption}
        textFont={36}
        customStyle={styles.price}
        warning={isTooDear(basket)}
        warningBorderStyle={styles.warning}
        onFocus={() => focus(index)}
        onValueChange={(basketUnitPrice) => enter(index, { basketUnitPrice })}
      />
    </View>
  );
});

/**
 * The row's height has to remain BASKET_ROW, since focus counts with it. Padding and the
 * separating border lie within that height in React Native, so they don't shift the rows below.
 */
const styles = StyleSheet.create({
  row: {
    height: BASKET_ROW,
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(24),
    backgroundColor: color.background_white_common,
  },
  separated: { ...bs.setBorderTopWidth(1.5), borderTopColor: color.border_common },
  kind: { flex: 1, ...bs.setMarginRight(16) },
  name: { ...bs.setFont(32), fontWeight: '500', color: color.text_main_color },
  owed: { ...bs.setFont(26), ...bs.setMarginTop(4), color: color.text_placeholder },
  caption: { ...bs.setFont(26), ...bs.setMarginBottom(26) },
  count: { ...bs.setWidth(200), ...bs.setMarginRight(16) },
  price: bs.setWidth(264),
  warning: { ...bs.setBorderWidth(2), ...bs.setBorderRadius(8), borderColor: color.border_red_warning },
});
