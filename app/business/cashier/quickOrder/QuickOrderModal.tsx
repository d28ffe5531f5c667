import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import type { LineTableHandle } from '../../../common/component/business/lineTable/LineTable';
import { useHasLeft } from '../../../common/component/page/useHasLeft';
import { PressBarrier } from '../../../common/component/press/PressBarrier';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import type { CashGoodsUnit } from '../../../core/api/cashierApi';
import { type CallerProps, navigatorTool } from '../../../core/navigation/navigatorTool';
import { preparePinyin } from '../../../core/pinyin';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { umAnalyticOnEvent } from '../../../platform/analytics';
import { umAnalyticEvent } from '../../../platform/analytics/umAnalyticEvent';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { ShopAction } from '../cart/ShopAction';
import { AudioLineList } from './AudioLineList';
import { addOrderText, replaceLine, setLines } from './actions';
import { OrderTextBox, pasteHint } from './OrderTextBox';
import { OrderTextSheet } from './OrderTextSheet';
import { SheetMessage, useSheetToast } from './SheetMessage';
import { SheetTitle } from './SheetTitle';
import { SLIDE_TIME, SlideIn } from './SlideIn';
import type { AudioGoodsModel } from './state';
import { TalkPanel } from './TalkPanel';
import { useLineCorrection } from './useLineCorrection';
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
  const lines = useAppSelector(({ audioCash }) => audioCash.audioGoodsList);
  const scrollIndex = useAppSelector(({ audioCash }) => audioCash.scrollIndex);
  const [text, setText] = useState('');
  const [isTextMode, setIsTextMode] = useState(false);
  const hasLeft = useHasLeft();
  const frame = useRef<View>(null);
  const list = useRef<LineTableHandle>(null);
  const correction = useLineCorrection(list);
  const { toast, showToast } = useSheetToast();
  const keyboard = useSystemKeyboard(frame);
  const hasLines = lines.length > 0;

  useEffect(() => {
    // Once the sheet stands still, and before anybody has said a name.
    const timer = setTimeout(() => preparePinyin().catch(() => undefined), SLIDE_TIME + 50);
    return () => clearTimeout(timer);
  }, []);

  const addText = async (order: string) => {
    const before = lines.length;
    await dispatch(addOrderText(order));
    if (before > LINES_ON_SHOW) setTimeout(() => list.current?.scrollToRow(before));
  };

  const speech = useSpokenOrder({ hasLeft, showToast, onOrder: (order) => void addText(order) });

  const close = () => {
    hasLeft.current = true;
    speech.stop();
    hideModal();
  };
  const cancel = () => {
    if (!hasLines) {
      close();
      return;
    }
    Modal.showBlockModal({
      title: '保留',
      pressCancel: () => {
        dispatch(setLines([]));
        close();
      },
      pressConfirm: close,
    });
  };

  const confirmText = () => {
    if (!text) {
      showToast('请先输入文字');
      return;
    }
    setIsTextMode(false);
    void addText(text);
    setText('');
    umAnalyticOnEvent(umAnalyticEvent.text_order);
  };
  const confirmLines = () => {
    const unmatched = lines.findIndex(({ batchItemId }) => !batchItemId);
    if (unmatched >= 0) {
      showToast('请先点击标红货品，重新选择');
      if (unmatched > 0) list.current?.scrollToRow(unmatched);
      return;
    }
    umAnalyticOnEvent(umAnalyticEvent.comfirm_generate_order);
    const sold = () => {
      dispatch(setLines([]));
      // Whoever has left the sheet meanwhile is elsewhere by now.
      if (hasLeft.current) return;
      close();
      navigatorTool.setProps({ navigation }).push('ShopCar', {});
    };
    // Pricing covers the screen until its answer is there.
    void dispatch(ShopAction.addAudioGoods(lines, sold, ({ msg }) => msg && showToast(msg)));
  };

  const pickGoods = (row: number) => {
    close();
    dispatch({ type: CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX, data: row });
    navigatorTool.setProps({ navigation }).push('SelectCashGood', {
      goodInfo: lines[row],
      index: row,
      showModal,
      selectAudioGoods: (goods: AudioGoodsModel, unit: CashGoodsUnit | undefined, index: number) =>
        dispatch(replaceLine(goods, unit, index)),
    });
  };

  const talkPanel = (
    <TalkPanel
      hasLines={hasLines}
      isRecording={speech.isRecording}
      isCancelling={speech.isCancelling}
      onDown={speech.start}
      onUp={speech.stop}
      onCancelZone={speech.moveOverCancel}
      openText={() => setIsTextMode(true)}
    />
  );

  return (
    <PressBarrier style={styles.mask}>
      <View ref={frame} collapsable={false} style={[styles.frame, { paddingBottom: keyboard.covered }]}>
        <SlideIn>
          {hasLines ? (
            <>
              <SheetTitle isReady leave={cancel} confirm={confirmLines} />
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
              <SheetTitle isReady={Boolean(text)} leave={cancel} confirm={confirmText} />
              <OrderTextBox
                value={text}
                onChangeText={setText}
                showToast={showToast}
                style={styles.firstBox}
                placeholder={pasteHint(
                  '您可以按住下方按钮这样说：小白菜5斤，娃娃菜10包，黄心土豆10斤...\n也可以点击',
                )}
              />
              {!keyboard.isShown && talkPanel}
            </>
          )}
        </SlideIn>
        {hasLines && isTextMode && (
          <OrderTextSheet
            keyboard={keyboard}
            value={text}
            onChangeText={setText}
            showToast={showToast}
            leave={() => setIsTextMode(false)}
            confirm={confirmText}
          />
        )}
      </View>
      <SheetMessage text={speech.isRecording ? speech.listening : toast} />
    </PressBarrier>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: color.background_modal },
  frame: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  firstBox: { ...bs.setHeight(600), ...bs.setMarginBottom(24), flexShrink: 1 },
});
