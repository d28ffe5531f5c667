/*
 * Binds the stock rows to a FoundList: it gives each row its key and place, hands open and count
 * down to it, and passes the loading state on untouched. The page mounts it once for the whole
 * category and once more for the result of a search.
 */
import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { FoundList } from '@/common/component/listView/FoundList';
import type { ApiFailure } from '@/core/http/ApiResult';
import type { StockProductRow } from '../requests';
import { type OwnGoodsActions, OwnGoodsRow } from './OwnGoodsRow';

/**
 * Both ids are needed, as the same product may come under two heads. The dash keeps 1 and 23
 * ("1-23") apart from 12 and 3 ("12-3").
 */
const rowKey = ({ productId, headId }: StockProductRow) => `${headId}-${productId}`;

interface OwnGoodsListProps extends OwnGoodsActions {
  goods: readonly StockProductRow[];
  /** As many as can be seen at first. */
  firstRows: number;
  /**
   * Hides the list but leaves it mounted, so its rows needn't be built again.
   */
  isHidden?: boolean;
  isLoading: boolean;
  /** Why the goods haven't come. */
  refusal: ApiFailure | undefined;
  reload: () => void;
}

/** It stays as it is while a letter is typed. */
export const OwnGoodsList = memo(
  ({ goods, firstRows, isHidden, open, count, ...load }: OwnGoodsListProps) => {
    // Changes only with open or count. A new function at each drawing would make the list draw its
    // rows anew.
    const renderItem = useCallback(
      ({ item, index }: { item: StockProductRow; index: number }) => (
        <OwnGoodsRow goods={item} place={index} open={open} count={count} />
      ),
      [open, count],
    );
    return (
      <FoundList
        {...load}
        data={goods}
        initialNumToRender={firstRows}
        renderItem={renderItem}
        keyExtractor={rowKey}
        emptyView={<EmptyPage desc="暂无入库信息，点击下方按钮新增吧" />}
        style={isHidden && styles.hidden}
      />
    );
  },
);

const styles = StyleSheet.create({
  hidden: { display: 'none' },
});
