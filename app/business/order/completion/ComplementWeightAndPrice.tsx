/*
 * Puts together the screen on which a memo order's figures are filled in. `useHeldMemo` hands the
 * loaded order to `detail`, a live value that the rows, the bar, the leave question and the
 * submission share. The page lays itself out from `data` and leaves the edited figures to the
 * rows, which subscribe to `detail` themselves. The keyboard moves along `touchList`, and its
 * confirm key submits.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import {
  AUDIO_ORDER_KEYBOARD_TYPE,
  type KeyItem,
  KeyType,
  VRNKeyboard,
} from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { LineTable, type LineTableHandle } from '@/common/component/business/lineTable/LineTable';
import { Loading } from '@/common/component/loading.screen/Loading';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import type { Id, Maybe } from '@/core/api/types';
import { ORDER_TYPE } from '@/core/constants';
import { RefusalCode } from '@/core/http/RefusalCode';
import { fixedZeroTo4Bit } from '@/core/math';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useOwnName } from '@/core/navigation/useOwnName';
import { CompletionBar } from './CompletionBar';
import { CompletionRow } from './CompletionRow';
import { readCompletionSettings } from './readCompletionSettings';
import { type CompletionDetail, emptyDetail } from './readDetail';
import { useCompletion } from './useCompletion';
import { useHeldMemo } from './useHeldMemo';
import { useKeptCompletion } from './useKeptCompletion';
import { useSubmission } from './useSubmission';
import { useWeighingModes, useWeighingSwitches } from './useWeighingSwitches';
import { getTouchList, getWeighingCells } from './weighing';

/**
 * Adds this screen's parameters to the shared map, from which `ScreenProps` takes the type of
 * `route.params`.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ComplementWeightAndPrice: {
      orderNo: Id;
      /** An `ORDER_TYPE` code. */
      orderType?: Maybe<Id>;
      /** Gets the memo order's row as it is after the completion. */
      refreshItem?: (completed: OrderListItem) => void;
    };
  }
}

/** 补重补价: fills in the counts, weights and prices that a memo order was written without. */
export function ComplementWeightAndPrice({ navigation, route }: ScreenProps<'ComplementWeightAndPrice'>) {
  const { orderNo, orderType, refreshItem } = route.params;
  // An undefined type becomes NaN, which equals no code, so the order then doesn't count as a
  // booking.
  const isBooking = Number(orderType) === ORDER_TYPE.booking;
  // Read once, on mounting, so the columns and controls don't change under somebody who is typing.
  const [settings] = useState(readCompletionSettings);
  const switches = useWeighingSwitches();
  const modes = useWeighingModes(settings, switches);
  const { detail, actions } = useCompletion(modes);
  const table = useRef<LineTableHandle>(null);

  const close = () => navigatorTool.close({ navigation });
  const take = (loaded: CompletionDetail) => detail.change(() => loaded);
  const { data, refusal, load } = useHeldMemo(orderNo, navigation, take, close);
  // A refusal ends the waiting too, otherwise it would go on after a failed load.
  const isLoading = !data && !refusal;
  // `Loading.waiting()` gives back the function that ends the waiting. As the effect's cleanup it
  // runs when the loading is over, and also when the screen is left in the middle of it.
  useEffect(() => (isLoading ? Loading.waiting() : undefined), [isLoading]);

  const { buyerName, memoNo, itemList } = data ?? emptyDetail;
  // Worked out from the loaded lines, not the edited ones, so a line keeps its kind of cells while
  // its figures change, and the memoized rows get the same objects again.
  const cells = useMemo(() => itemList.map(getWeighingCells), [itemList]);
  const touchList = getTouchList(itemList, cells, modes);
  const keyboard = useOwnName(AUDIO_ORDER_KEYBOARD_TYPE);
  // Reads the touch list of the latest drawing without becoming a dependency of the effect below.
  // If the effect depended on the list, turning a weighing switch would throw the focus back to
  // the first cell.
  const focusFirstCell = useEffectEvent(() => {
    // Cells that take no typing stand in the list as 'disable'. When no other cell is left,
    // nothing is focused.
    const first = touchList.find((level) => level !== 'disable');
    if (first) sendFocus(keyboard, first);
  });
  useEffect(() => {
    if (data) focusFirstCell();
  }, [data]);

  const { stallSaleType } = settings;
  // Serves both the confirm key and the leave question's choice to keep the changes, so the two
  // submit in the same way.
  const onSubmit = useSubmission({ detail, stallSaleType, refreshItem, close });
  // Until the order has arrived, `value` gives the empty `data` rather than the empty detail, so
  // there is nothing to ask about.
  const leave = useLeaveQuestion({ value: () => data && detail.current, keep: onSubmit, drop: close });
  // After the question has seen what the memo order began with.
  useKeptCompletion(detail, data);
  // For the next key, the index in the touch list becomes a row: index 12 gives 13 / 3, rounded to
  // 4, while 13 gives 14 / 3, rounded to 5, and 14 gives 5. A level that isn't in the list has
  // index -1 and gives 0.
  const pressKey = ({ keyType }: KeyItem, touchLevel: string) => {
    if (keyType === KeyType.DEFAULT_SURE) onSubmit();
    else if (keyType === KeyType.DEFAULT_NEXT) {
      // Three cells a line: one line above the focused cell stays in sight, or the cell's own comes to the top.
      table.current?.scrollToRow(Math.round((touchList.indexOf(touchLevel) + 1) / 3));
    }
  };

  // The back arrow and the side swipe share `leave`, so neither passes by the question. For
  // `MEMO_GONE` the table is drawn instead of the notice, which is the one that gets `load`.
  return (
    <PageContainer
      title="补重补价"
      showBottomLine
      leftItem={{ layout: 'back', onPress: leave }}
      blockSideslipBack={leave}
    >
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.buyer}>
          {buyerName}
        </Text>
        {data && <Text style={styles.ticket}>{`码单号：${fixedZeroTo4Bit(memoNo, 4)}`}</Text>}
      </View>
      <View style={styles.body}>
        {refusal && refusal.code !== RefusalCode.MEMO_GONE ? (
          <RefusalNotice refusal={refusal} load={load} />
        ) : (
          <LineTable
            ref={table}
            count={itemList.length}
            lastCaption={settings.memoPack ? '配完' : undefined}
            renderRow={(row, place) => (
              <CompletionRow
                cells={cells[row]}
                {...{ detail, row, modes, settings, isBooking, actions, place }}
              />
            )}
          />
        )}
      </View>
      <CompletionBar {...{ detail, settings, switches }} packAll={actions.packAll} />
      <VRNKeyboard
        keyboardType={AUDIO_ORDER_KEYBOARD_TYPE}
        keyboradTag={AUDIO_ORDER_KEYBOARD_TYPE}
        confirmText="确定"
        touchLevelList={touchList}
        onKeyClickListener={pressKey}
      />
    </PageContainer>
  );
}

/**
 * The ticket number doesn't shrink, so a long buyer name is cut off instead.
 */
const styles = StyleSheet.create({
  head: { ...bs.rowSbC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(20) },
  buyer: { flex: 1, ...bs.setFont(32), fontWeight: '700', color: color.text_main_color },
  ticket: { ...bs.setMarginLeft(20), ...bs.setFont(28), color: color.text_subtitle, flexShrink: 0 },
  body: { flex: 1, backgroundColor: color.background_page_common },
});
