import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { ListCell, useListRows } from './ListRow';
import { listWindow } from './listWindow';

export interface AutoLoadFlatListProps<Row> extends FlatListProps<Row> {
  /** Called when the user comes near the end. */
  onLoadMore?: () => void;
  vrnRef?: Ref<FlatList<Row>>;
}

const rowKey = (row: unknown, index: number) => `${row}-${index}`;

/** A flat list over rows that its owner holds. */
export function AutoLoadFlatList<Row>({
  onLoadMore,
  vrnRef,
  renderItem,
  ...rest
}: AutoLoadFlatListProps<Row>) {
  // Owners may change a record in place and hand in a new list.
  const drawRow = useListRows(renderItem, rest.extraData, rest.data);
  return (
    <FlatList
      {...listWindow}
      CellRendererComponent={ListCell}
      keyExtractor={rowKey}
      {...rest}
      ref={vrnRef}
      renderItem={drawRow}
      onEndReachedThreshold={0.1}
      onEndReached={() => onLoadMore?.()}
    />
  );
}
