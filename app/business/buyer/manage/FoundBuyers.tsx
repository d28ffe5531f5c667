/*
 * Filters the loaded buyers by text and category and lists the result under a line with its size
 * and total debt. Rows flow from the loaded buyers through findBuyers, and the found ones go on to
 * sumOwed and to the list. A refusal reaches the list only while there are no rows, so a failed
 * reload doesn't hide buyers that are already there.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FoundList } from '@/common/component/listView/FoundList';
import { SwipeItem } from '@/common/component/listView/SwipeItem';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { BUYER_ROW_HEIGHT, BuyerRow } from './BuyerRow';
import { type BuyerCondition, findBuyers, type ManagedRow, sumOwed } from './managedRows';
import type { ManagedBuyers } from './useManagedBuyers';

interface FoundBuyersProps extends BuyerCondition {
  buyers: ManagedBuyers;
  openBuyer: (buyerId: number) => void;
  deleteBuyer: (buyerId: number) => void;
}

const rowKey = ({ buyerId }: ManagedRow) => String(buyerId);
/**
 * Lets the list jump without measuring: the row at index 3 begins three row heights down. This
 * holds only while all rows are equally high and nothing stands between them.
 */
const placeRow = (_rows: unknown, index: number) => ({
  length: BUYER_ROW_HEIGHT,
  offset: BUYER_ROW_HEIGHT * index,
  index,
});

/** The buyers whom a search has found, and what they owe. It stays as it is while a letter is typed. */
export const FoundBuyers = memo(({ buyers, text, categoryId, openBuyer, deleteBuyer }: FoundBuyersProps) => {
  const { rows, refusal, isLoading, reload } = buyers;
  // Asked once, when the component mounts; a right granted or withdrawn later shows only after it
  // is mounted anew.
  const [canDelete] = useState(() => checkPermission(Permission.PERMISSION_BUYER_DELETE));
  const found = useMemo(() => findBuyers(rows, { text, categoryId }), [rows, text, categoryId]);
  // Follows the filter: it is the debt of the found buyers, not of all loaded ones.
  const owed = useMemo(() => sumOwed(found), [found]);

  // BuyerRow is memoized, which helps only while openBuyer stays the same function. The parent
  // should therefore keep both callbacks stable, or every row is drawn again.
  const renderItem = useCallback(
    ({ item }: { item: ManagedRow }) => {
      const row = <BuyerRow buyer={item} onPress={openBuyer} />;
      return canDelete ? <SwipeItem deleteItem={() => deleteBuyer(item.buyerId)}>{row}</SwipeItem> : row;
    },
    [canDelete, openBuyer, deleteBuyer],
  );
  return (
    <>
      <View style={styles.totals}>
        {rows.length > 0 && (
          <>
            <Text style={styles.total}>
              总下欠：<Text style={styles.owed}>{owed}元</Text>
            </Text>
            <Text style={styles.total}>共{found.length}个买家</Text>
          </>
        )}
      </View>
      <FoundList
        // Another result starts at its top, and with no more rows than a screen shows.
        key={`${categoryId} ${text}`}
        data={found}
        condition={text}
        isLoading={isLoading}
        refusal={rows.length === 0 ? refusal : undefined}
        reload={reload}
        renderItem={renderItem}
        keyExtractor={rowKey}
        getItemLayout={placeRow}
        // Each can be swiped open, and a slow phone draws no more of them between two frames.
        maxToRenderPerBatch={1}
      />
    </>
  );
});

const styles = StyleSheet.create({
  totals: { ...bs.rowSbC, ...bs.setHeight(72), ...bs.setPaddingHorizontal(32) },
  total: { ...bs.setFont(28), color: color.text_subtitle },
  owed: { fontWeight: '500', color: color.text_importantAmount },
});
