/*
 * Lets the cost of each returned item be corrected and sends the list to the backend. The list
 * from the route seeds both a state, from which the rows are drawn, and a ref, from which saving
 * and the question on leaving read the newest values. The keyboard's confirm key and the choice to
 * keep the changes share one wrapped save, and the page closes after it only on a reply of 200.
 */
import { useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { KeyType, VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { Id, Maybe } from '@/core/api/types';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import {
  levelOf,
  RETURN_COST_KEYBOARD,
  RETURN_COST_ROW,
  type ReturnCostItem,
  ReturnCostRow,
} from './ReturnCostRow';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** Opened by the order's page. */
    OrderEditReturnGood: { orderNo: Id; returnCostList?: Maybe<readonly ReturnCostItem[]> };
  }
}

/** Corrects what returned goods have cost the stall. */
export function OrderEditReturnGood({ navigation, route }: ScreenProps<'OrderEditReturnGood'>) {
  const { orderNo } = route.params;
  // Taken once, on opening; a missing or null list becomes an empty one. State and ref start from
  // this same array.
  const [opened] = useState(() => route.params.returnCostList ?? []);
  const [data, setData] = useState(opened);
  // A thumb may be on 确定 before the last digit is drawn.
  const latest = useRef(opened);
  const scroller = useRef<ScrollView>(null);
  const currentInputIndex = useRef(0);
  const leave = () => navigatorTool.close({ navigation });

  const changeItem = useCallback((index: number, change: Partial<ReturnCostItem>) => {
    // Each change builds on the ref and not on the drawn state, so two changes before a redraw
    // both count. Untouched items stay the same objects.
    latest.current = latest.current.map((item, place) => (place === index ? { ...item, ...change } : item));
    setData(latest.current);
  }, []);
  const showItem = useCallback((index: number) => {
    // Each key gives its field the focus once more.
    if (index === currentInputIndex.current) return;
    currentInputIndex.current = index;
    // The offset holds only while every row is exactly RETURN_COST_ROW high: the row with index 3
    // begins at three times that height.
    scroller.current?.scrollTo({ y: index * RETURN_COST_ROW, animated: true });
  }, []);

  const save = async () => {
    // Untouched items are sent too, each cut down to its price, its unit and the id it is known
    // by.
    const reply = await apiService.updateReturnCost({
      orderNo,
      updateList: latest.current.map(
        ({ purchaseUnitPrice, purchaseUnitType, returnInventoryId, unitKey }) => ({
          purchaseUnitPrice,
          purchaseUnitType,
          returnInventoryId,
          unitKey,
        }),
      ),
    });
    if (reply.code === 200) leave();
  };
  // The wrapper is made once and keeps the save of the first render. That works because save reads
  // the list from the ref; reading data there would send the list as it was on opening.
  const [saveOnce] = useState(() => executeOnce(save));

  const askToSave = useLeaveQuestion({
    // A function, so that the values are read when they are needed and not when the page was last
    // drawn.
    value: () => latest.current,
    keep: () => void saveOnce(),
    drop: leave,
  });

  // The back button and the swipe back get the same handler, so neither skips the question. Rows
  // and keyboard are matched by levelOf(index), which needs one touch level for each row, in the
  // same order.
  return (
    <PageContainer
      title="修改退货成本"
      showBottomLine
      leftItem={{ layout: 'back', onPress: askToSave }}
      blockSideslipBack={askToSave}
    >
      <ScrollView ref={scroller} style={styles.list} alwaysBounceVertical={false}>
        {data.map((item, index) => (
          <ReturnCostRow
            key={item.returnInventoryId}
            {...{ item, index }}
            onChange={changeItem}
            onFocus={showItem}
          />
        ))}
      </ScrollView>
      <VRNKeyboard
        keyboardType={RETURN_COST_KEYBOARD}
        keyboradTag={RETURN_COST_KEYBOARD}
        touchLevelList={data.map((_, index) => levelOf(index))}
        defaultTouchLevel={levelOf(0)}
        paddingTop={16}
        onKeyClickListener={({ keyType }) => {
          if (keyType === KeyType.DEFAULT_SURE) void saveOnce();
        }}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
});
