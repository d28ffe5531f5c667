/*
 * Lists buyers who can still be linked, page by page, each with a check box. It keeps no ticks
 * itself: the parent passes `checked` and `onPress`, and a tap travels up and comes back as a new
 * `checked`. Pages are fetched by `loadPage`, which turns the ids into numbers so that they can be
 * compared with the ticks.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DividerLine } from '@/common/component/display/DividerLine';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';
import { apiService } from '@/core/api/apiService';
import { asNumbers } from '@/core/api/asNumbers';
import type { RelevancyBuyer } from '../state';

interface BuyerToLinkProps {
  buyer: RelevancyBuyer;
  isChecked: boolean;
  onPress: (personID: number) => void;
}

/**
 * Memoized because each tap renews `renderItem` for the whole list. A row whose `buyer`,
 * `isChecked` and `onPress` are unchanged isn't drawn again.
 */
const BuyerToLink = memo(({ buyer, isChecked, onPress }: BuyerToLinkProps) => {
  // Given to both the row and its box, so a tap on either one toggles the buyer.
  const press = () => onPress(buyer.personID);
  return (
    <HighlightPressArea underlayColor={color.background_page_gray} style={styles.row} onPress={press}>
      <View style={styles.line}>
        <SquareCheckBox isCheck={isChecked} onPress={press} />
        <Text numberOfLines={2} style={styles.name}>
          {buyer.buyerName}
        </Text>
      </View>
    </HighlightPressArea>
  );
});

interface UnlinkedBuyersProps {
  /** A part of the names; empty for all. Another one needs another `key`. */
  name: string;
  /**
   * The `personID`s of the ticked buyers, as numbers.
   */
  checked: readonly number[];
  onPress: (personID: number) => void;
}

/** The stall's buyers who buy for nobody else. */
export function UnlinkedBuyers({ name, checked, onPress }: UnlinkedBuyersProps) {
  // A reply other than 200 is handed to `refuse` before the empty page is returned; the empty
  // array alone would look like a list without buyers.
  const loadPage = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    const reply = await apiService.unRelevancyBuyerList(name, pageNo, pageSize);
    // `includes` compares strictly: an id "7" would never match a ticked 7, and the row would stay
    // unticked.
    if (reply.code === 200) return reply.data?.pageList?.map((buyer) => asNumbers(buyer, ['personID']));
    refuse(reply);
    return [];
  };
  // Must depend on `checked`, or the rows would go on showing the ticks of an earlier render.
  const renderItem = useCallback(
    (buyer: RelevancyBuyer) => (
      <BuyerToLink buyer={buyer} isChecked={checked.includes(buyer.personID)} onPress={onPress} />
    ),
    [checked, onPress],
  );
  // A buyer may turn up on two pages if the list changes between the requests. `personID` is the
  // row key as well, so repeats are told by that same field.
  return (
    <AutoListView
      netWork={loadPage}
      pageSize={20}
      removeRepeatField="personID"
      keyExtractor={({ personID }) => String(personID)}
      renderItem={renderItem}
      separator={DividerLine}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  row: {
    ...bs.setHeight(112),
    ...bs.setPaddingHorizontal(32),
    justifyContent: 'center',
    backgroundColor: color.background_white_common,
  },
  line: bs.rowStartC,
  name: { ...cs.list_item_title_bold, ...bs.setMarginLeft(24), flexShrink: 1 },
});
