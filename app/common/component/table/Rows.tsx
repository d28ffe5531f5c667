import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { Row, type RowProps, sumOf } from './Row';

export interface RowsProps extends Omit<RowProps, 'data' | 'height' | 'disable' | 'index'> {
  data?: readonly unknown[] | null;
  /** Which rows are grey, by their place. */
  disableObj?: Readonly<Record<number, boolean>>;
  /** In design units, a figure for each row. */
  heightArr?: readonly number[];
}

/** A plain grid of values. For figures of many goods take `FixedTable`. */
export function Rows({ data, disableObj = {}, heightArr, style, ...row }: RowsProps) {
  if (!data) return null;
  const { flexArr, widthArr } = row;
  return (
    <View style={[flexArr && { flex: sumOf(flexArr) }, widthArr && bs.setWidth(sumOf(widthArr))]}>
      {data.map((values, index) => (
        <Row
          // biome-ignore lint/suspicious/noArrayIndexKey: values have no other name than their place
          key={index}
          {...row}
          data={values}
          index={index}
          height={heightArr?.[index]}
          disable={disableObj[index]}
          style={[style, index % 2 === 1 && styles.tinted]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ tinted: { backgroundColor: '#F4F8FA' } });
