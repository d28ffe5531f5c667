/*
 * Runs the quick order sheet, whose look depends on whether the store holds any lines: without
 * them it offers a text box, with them a table to correct. Spoken and typed orders both end in
 * addText, which dispatches them to the store, and the lines come back through the selector. The
 * ref hasLeft is shared with the speech and sale hooks, and list with the correction and sale
 * hooks. Leaving passes through close, which stops the recording before it hides the sheet.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { LineTableHandle } from '@/common/component/business/lineTable/LineTable';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { preparePinyin } from '@/core/pinyin';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { refreshAllGoods } from '../grid/fetchGridGoods';
import { AudioLineList } from './AudioLineList';
import { addOrderText, setLines } from './actions';
import { OrderTextBox, pasteHint } from './OrderTextBox';
import { OrderTextSheet } from './OrderTextSheet';
import { SheetMessage, useSheetToast } from './SheetMessage';
import { SheetTitle } from './SheetTitle';
import { SLIDE_TIME, SlideIn } from './SlideIn';
import { TalkPanel } from './TalkPanel';
import { useLineCorrection } from './useLineCorrection';
import { useLineSale } from './useLineSale';
import { useOrderText } from './useOrderText';
import { useSpokenOrder } from './useSpokenOrder';
import { useSystemKeyboard } from './useSystemKeyboard';

export interface QuickOrderModalProps {
  hideModal: () => void;
  /** Shows the sheet again after goods were picked elsewhere. */
  showModal: () => void;
  navigation: CallerProps['navigation'];
}

/** As many lines as show without scrolling. */
const LINES_ON_SHOW = 8;

/** Takes an order by voice or as a text, lets its lines be corrected and puts them into the cart at once. */
export function QuickOrderModal({ hideModal, showModal, navigation }: QuickOrderModalProps) {
  const dispatch = useAppDispatch();
  // Kept in the store and not in the sheet, so the lines can outlast a closing and be there when
  // it opens again.
  const lines = useAppSelector(({ audioCash }) => audioCash.audioGoodsList);
  const scrollIndex = useAppSelector(({ audioCash }) => audioCash.scrollIndex);
  const hasLeft = useHasLeft();
  const frame = useRef<View>(null);
  const list = useRef<LineTableHandle>(null);
  const correction = useLineCorrection(list);
  const { toast, showToast } = useSheetToast();
  const keyboard = useSystemKeyboard(frame);
  const hasLines = lines.length > 0;

  useEffect(() => {
    void dispatch(refreshAllGoods());
  }, [dispatch]);
  // Waits until the slide is over, so the work doesn't compete with the animation. A failure is
  // swallowed, and a sheet closed earlier cancels the timer.
  useEffect(() => {
    // Once the sheet stands still, and before anybody has said a name.
    const timer = setTimeout(() => preparePinyin().catch(() => undefined), SLIDE_TIME + 50);
    return () => clearTimeout(timer);
  }, []);

  // Rows count from 0, so the old number of lines is the index of the first row after them: with
  // 10 lines before, it scrolls to row 10. Up to 8 lines there is no scrolling. The timeout lets
  // the table draw the new rows first, and the optional call covers a table that is gone by then.
  const addText = async (order: string) => {
    const before = lines.length;
    await dispatch(addOrderText(order));
    if (before > LINES_ON_SHOW) setTimeout(() => list.current?.scrollToRow(before));
  };

  const speech = useSpokenOrder({ hasLeft, showToast, onOrder: (order) => void addText(order) });

  const close = () => {
    // Comes before speech.stop, so that whatever the stop sets off already finds the sheet left.
    hasLeft.current = true;
    speech.stop();
    hideModal();
  };
  // Without lines there is nothing to lose, so no question is asked.
  const cancel = () => {
    if (!hasLines) {
      close();
      return;
    }
    Modal.showBlockModal({
      title: '保留',
      // Declining to keep the lines empties the store before closing. Confirming just closes, and
      // the lines stay for the next opening.
      pressCancel: () => {
        dispatch(setLines([]));
        close();
      },
      pressConfirm: close,
    });
  };

  // The same entry.box feeds the first text box and the sheet over the table, so both show one
  // shared text.
  const entry = useOrderText(showToast, (order) => void addText(order));
  const { sell, pickGoods } = useLineSale({ navigation, list, hasLeft, showToast, close, showModal });

  // Used in both branches below: under the table it gives way to the correction keyboard, and
  // under the text box it disappears while the system keyboard is up.
  const talkPanel = (
    <TalkPanel
      hasLines={hasLines}
      isRecording={speech.isRecording}
      isCancelling={speech.isCancelling}
      onDown={speech.start}
      onUp={speech.stop}
      onCancelZone={speech.moveOverCancel}
      openText={entry.openSheet}
    />
  );

  // The order of props on AudioLineList matters, as those after the spread win over
  // correction.actions. While recording, the listening text takes the place of a toast, whose own
  // time runs on meanwhile.
  return (
    <PressBarrier style={styles.mask}>
      <View ref={frame} collapsable={false} style={[styles.frame, { paddingBottom: keyboard.covered }]}>
        <SlideIn>
          {hasLines ? (
            <>
              <SheetTitle isReady leave={cancel} confirm={sell} />
              <AudioLineList
                {...correction.actions}
                ref={list}
                lines={lines}
                scrollIndex={scrollIndex}
                showsPriceHint={correction.showsPriceHint}
                showToast={showToast}
                pickGoods={pickGoods}
              />
              {correction.keyboard || talkPanel}
            </>
          ) : (
            <>
              <SheetTitle isReady={Boolean(entry.box.value)} leave={cancel} confirm={entry.confirm} />
              <OrderTextBox
                {...entry.box}
                style={styles.firstBox}
                placeholder={pasteHint(
                  '您可以按住下方按钮这样说：小白菜5斤，娃娃菜10包，黄心土豆10斤...\n也可以点击',
                )}
              />
              {!keyboard.isShown && talkPanel}
            </>
          )}
        </SlideIn>
        {hasLines && entry.isSheetOpen && (
          <OrderTextSheet
            {...entry.box}
            keyboard={keyboard}
            leave={entry.leaveSheet}
            confirm={entry.confirm}
          />
        )}
      </View>
      <SheetMessage text={speech.isRecording ? speech.listening : toast} />
    </PressBarrier>
  );
}

/**
 * The frame pushes the sheet to the bottom, and its padding lifts it above the keyboard. The first
 * box may shrink below 600 when the keyboard leaves less room.
 */
const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: color.background_modal },
  frame: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  firstBox: { ...bs.setHeight(600), ...bs.setMarginBottom(24), flexShrink: 1 },
});
