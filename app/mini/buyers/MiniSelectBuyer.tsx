/*
 * Lets the user pick a buyer and passes him to the page that asked through selectBuyerItem. The
 * loaded buyers become entries, which the search narrows. A tap on a row goes through choose,
 * which reports the buyer and leaves, at most once. If he isn't in the list, the same callback
 * travels on to MiniAddBuyer, which reports the new buyer itself.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { createEntries, type PickerEntry, search } from '@/business/buyer/picker/pickerRows';
import { DividerLine } from '@/common/component/display/DividerLine';
import { useLeave } from '@/common/component/page/useLeave';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { useIsSettled } from '@/common/component/press/useIsSettled';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { MiniListPage } from '../list/MiniListPage';
import { shownList } from '../list/shownList';
import type { ChosenBuyer } from '../MiniBuyerInfo';
import { ADD_BUYER_TAG } from './addBuyerTag';
import { NoBuyers } from './NoBuyers';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MiniSelectBuyer: { selectBuyerItem?: (buyer: ChosenBuyer) => void };
  }
}

/**
 * The key is made with the row by createEntries, so it must be unique there.
 */
const keyOf = ({ row }: PickerEntry) => row.key;

/** Finds or creates a buyer for an order or a credit slip. */
export function MiniSelectBuyer({ navigation, route }: ScreenProps<'MiniSelectBuyer'>) {
  // Holds the callback of the first render, for choosing here and for passing on to the form.
  const [{ selectBuyerItem }] = useState(route.params);
  const buyers = useLoad(() => apiService.fetchBuyerListWithAlias());
  const [condition, setCondition] = useState('');
  // Entries are built once per loaded list; a change of the condition only searches them again.
  const entries = useMemo(() => createEntries(buyers.data?.pageList ?? []), [buyers.data]);
  const found = useMemo(() => search(entries, condition), [entries, condition]);

  const { hasLeft, leave } = useLeave(navigation);
  const isSettled = useIsSettled();
  const choose = useSteady(({ personId, name }: ChosenBuyer) => {
    // A second tap while the page slides in or out must not choose somebody else.
    if (hasLeft.current || !isSettled()) return;
    // Passes on the id and the name only, whatever else the row holds, and does so before the page
    // leaves.
    selectBuyerItem?.({ personId, name });
    leave();
  });
  // Needs nothing but the item and choose, so it can stay the same function while the user types.
  const renderItem = useSteady(({ item: { row } }: { item: PickerEntry }) => (
    <DimPressArea accessibilityRole="button" style={styles.row} onPress={() => choose(row.buyer)}>
      <Text numberOfLines={2} style={styles.name}>
        {row.buyer.name}
      </Text>
      <Text style={styles.choose}>选择</Text>
    </DimPressArea>
  ));
  // The tag is what makes the form choose the new buyer. Without it he would be created, but
  // selectBuyerItem would never be called. The form then closes this page along with itself.
  const add = () =>
    navigatorTool
      .setProps({ navigation })
      .push('MiniAddBuyer', { selectBuyerItem, tag: ADD_BUYER_TAG.add_buyer_to_select });

  return (
    <MiniListPage
      {...shownList(buyers)}
      title="选择买家"
      searchHint="请输入买家姓名或电话"
      condition={condition}
      search={setCondition}
      data={found}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ItemSeparatorComponent={DividerLine}
      ListEmptyComponent={NoBuyers}
      addTitle="加买家"
      add={add}
    />
  );
}

/**
 * A long name wraps within the width that 选择 leaves, since that label doesn't shrink.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.rowSbC,
    ...bs.setMinHeight(112),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  name: { flex: 1, ...bs.setFont(34), fontWeight: 'bold', color: color.text_main_color },
  choose: { flexShrink: 0, ...bs.setFont(30), ...bs.setMarginLeft(24), color: color.text_green },
});
