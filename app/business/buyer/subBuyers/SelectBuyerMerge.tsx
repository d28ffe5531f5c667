/*
 * Lets the user search for buyers, tick several and link them to the main buyer. This component
 * owns the search and the ticks, while `UnlinkedBuyers` loads the rows and reports taps through
 * `toggle`. A search drops the ticks and remounts the list; confirming sends the ticked numbers to
 * `mergeBuyerName`, which gets `leave` to close the page.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { BottomButton } from '@/common/component/button/VRNButton';
import { useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Id } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { mergeBuyerName } from '../actions/subBuyers';
import { UnlinkedBuyers } from './UnlinkedBuyers';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** The main buyer. */
    SelectBuyerMerge: { buyerId: Id; buyerName: string };
  }
}

/** Chooses the buyers who will buy for a main buyer. */
export function SelectBuyerMerge({ navigation, route }: ScreenProps<'SelectBuyerMerge'>) {
  const { buyerId } = route.params;
  // Used both by the back button and as the callback after linking.
  const leave = () => navigatorTool.close({ navigation });
  const { send, isSending } = useSending();
  // Each search counts: the same text may be looked for again.
  const [search, setSearch] = useState({ condition: '', count: 0 });
  // The `personID`s in the order they were ticked; the bar below shows their count and stays
  // disabled while there are none.
  const [checked, setChecked] = useState<readonly number[]>([]);

  // Ticks are cleared because the new rows may not include them, and buyers out of sight would be
  // linked. Looking for "张" twice raises `count` from 0 to 1 and then to 2, so the list gets a new
  // key and loads again although the text is the same.
  const startSearch = (condition: string) => {
    setChecked([]);
    setSearch(({ count }) => ({ condition, count: count + 1 }));
  };
  // Works from the previous value and so needs no dependencies; its identity stays the same, which
  // the memoized rows rely on. With [4, 7] a tap on 4 gives [7], and another one gives [7, 4].
  const toggle = useCallback(
    (id: number) =>
      setChecked((before) =>
        before.includes(id) ? before.filter((other) => other !== id) : [...before, id],
      ),
    [],
  );

  // Spread into a new array, since `checked` is readonly state.
  const link = () => send(() => mergeBuyerName(buyerId, [...checked], leave));

  return (
    <PageContainer
      title="关联子买家"
      showBottomLine
      leftItem={{ layout: 'back', onPress: leave }}
      blockSideslipBack={isSending}
    >
      <SearchHeader placeholderText="请输入买家姓名" onValueChange={startSearch} />
      <UnlinkedBuyers key={search.count} name={search.condition} checked={checked} onPress={toggle} />
      <BottomBar>
        <Text style={styles.count}>
          已选<Text style={styles.number}>{checked.length}</Text>人
        </Text>
        <BottomButton
          title="确定"
          disable={checked.length === 0}
          disableTip="请选择买家"
          style={styles.button}
          onPress={link}
        />
      </BottomBar>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  count: { ...bs.setFont(32), color: color.text_normal_black },
  number: { color: color.text_green },
  button: bs.setWidth(328),
});
