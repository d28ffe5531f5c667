/*
 * Draws an order's goods as a table: a head row, a row for each goods line, a second row for a
 * line's baskets when it has them, and a last row for the fee on the whole order. All of them go
 * through `TableRow`, so the columns line up as long as every row agrees on whether the column for
 * other charges exists. `OrderGoodsTable` decides that once from all lines and passes each cell of
 * that column through one helper. A line without a pack kind has its quantity shown as
 * `ding_zhuang`.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import type { OrderListItem } from '@/core/api/orderLists';
import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { getOrderFee } from '@/login/config/chargedFees';
import { GoodDetailCell } from './GoodDetailCell';
import { isAmount, nameOf } from './orderRowTexts';

type Cell = string | number | null | undefined;

interface TableRowProps {
  name: Cell;
  /**
   * A string gets its own `Text` in the row's look, since React Native can't draw bare text inside
   * a `View`; an element is placed as it is and `look` doesn't reach it.
   */
  quantity?: ReactNode;
  price?: Cell;
  /** Missing while no line has other charges: then the column is missing, too. */
  other?: Cell;
  subtotal?: Cell;
  /**
   * Comes last in each style list and so wins: the head's weight of 400 replaces the 700 of the
   * name column.
   */
  look?: TextStyle;
}

function TableRow({ name, quantity, price, other, subtotal, look }: TableRowProps) {
  return (
    <View style={styles.row}>
      <Text style={[styles.text, styles.name, look]}>{name}</Text>
      <View style={styles.quantity}>
        {typeof quantity === 'string' ? <Text style={[styles.text, look]}>{quantity}</Text> : quantity}
      </View>
      <Text style={[styles.text, styles.figure, look]}>{price}</Text>
      {other !== undefined && <Text style={[styles.text, styles.figure, look]}>{other}</Text>}
      <Text style={[styles.text, styles.subtotal, look]}>{subtotal}</Text>
    </View>
  );
}

/**
 * Zero and negative amounts don't count, so they alone never bring up the column.
 */
const isCharged = (amount: Operand) => !num.lessOrEqualZero(amount);

/** The goods lines of an order with their figures, and the fee on the whole order. */
export function OrderGoodsTable({ model }: { model: OrderListItem }) {
  const lines = model.orderItemList ?? [];
  const fee = getOrderFee(model);
  // A fee is enough to draw the table: an order without lines then shows the head and the fee row.
  if (lines.length === 0 && !fee) return null;
  const showsOther = lines.some(({ otherAmount }) => isCharged(otherAmount));
  // `undefined` removes the cell, `null` leaves it empty. If one line has a charge of 1.5 and the
  // next has none, the second must still get `null`, or its subtotal would slide out of its
  // column.
  const other = (cell: Cell) => (showsOther ? (cell ?? null) : undefined);
  return (
    <View>
      <TableRow
        name="货品"
        quantity="数量(重量)"
        price="单价"
        other={other('其他')}
        subtotal="小计"
        look={styles.head}
      />
      {lines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines have places, not names
        <Fragment key={index}>
          <TableRow
            name={`${index + 1}.${nameOf(line)}`}
            quantity={
              <GoodDetailCell
                horizontal={false}
                data={{
                  packKind: line.packKind || PACK_KIND.ding_zhuang,
                  numberUnit: line.numberUnit,
                  number: line.saleNumber,
                  weight: line.saleWeight,
                }}
              />
            }
            price={line.unitPrice}
            other={other(line.otherAmount)}
            subtotal={line.saleAmount}
          />
          {isAmount(line.basketCount) && (
            <TableRow
              name={line.basketName}
              quantity={`${line.basketCount}个`}
              price={line.basketUnitPrice}
              other={other('--')}
              subtotal={line.subTotalDepositAmount}
            />
          )}
        </Fragment>
      ))}
      {fee && <TableRow name={fee.name} other={other('')} subtotal={fee.amount} />}
    </View>
  );
}

/**
 * The name has a fixed width and the other columns share the rest as 4:3:4, or as 4:3:3:4 with
 * other charges.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.rowStartS,
    ...bs.setPaddingVertical(14),
    borderTopWidth: sz.unitHeight,
    borderTopColor: color.border_common,
  },
  text: { ...bs.setFont(24), lineHeight: bs.setHeight(34).height, color: color.text_normal_black },
  head: { color: color.listThreeLevelTextGrayColor, fontWeight: '400' },
  name: { ...bs.setWidth(236), ...bs.setPaddingRight(12), fontWeight: '700' },
  quantity: { flex: 4 },
  figure: { flex: 3, textAlign: 'right' },
  subtotal: { flex: 4, textAlign: 'right' },
});
