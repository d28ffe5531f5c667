import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { sendFocus } from '../../../base/common/components/VRNKeyboard2.0/channel';
import {
  type KeyItem,
  KeyType,
  VRNKeyboard,
} from '../../../base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { useNativeDriver } from '../../../common/component/layers/nativeDriver';
import { PressBarrier } from '../../../common/component/press/PressBarrier';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { safeArea } from '../../../common/style/safeArea';
import { sz } from '../../../common/style/sz';
import { type CallerProps, navigatorTool } from '../../../core/navigation/navigatorTool';
import { preparePinyin } from '../../../core/pinyin';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { umAnalyticOnEvent } from '../../../platform/analytics';
import { getAppName } from '../../../platform/brand';
import type { ChosenUnit } from '../cart/goodsInputItems';
import { ShopAction } from '../cart/ShopAction';
import { AUDIO_ORDER_KEYBOARD_TYPE, type AudioGoodsModel, CASH_ACTION_TYPES } from '../state';
import { AudioLineList, type AudioLineListHandle } from './AudioLineList';
import { addOrderText, changeCell, deleteLine, replaceLine, setLines } from './actions';
import { OrderTextBox, pasteHint } from './OrderTextBox';
import { SheetMessage, useSheetToast } from './SheetMessage';
import { SheetTitle } from './SheetTitle';
import { TalkPanel } from './TalkPanel';
import { checkAsrPermission, describeError, useSpeechRecorder, vibrateOnPress } from './useSpeechRecorder';
import { useSystemKeyboard } from './useSystemKeyboard';

export interface QuickOrderModalProps {
  hideModal: () => void;
  /** Shows the sheet again after goods were picked elsewhere. */
  showModal: () => void;
  navigation: CallerProps['navigation'];
}

const SLIDE = 220;
const SHORTEST_SPEECH = 1000;
/** From here on the user is told how long he may still speak. */
const LAST_SECONDS = 10;
/** As many lines as show without scrolling. */
const LINES_ON_SHOW = 8;

/** Takes an order by voice or as a text, lets its lines be corrected and puts them into the cart at once. */
export function QuickOrderModal({ hideModal, showModal, navigation }: QuickOrderModalProps) {
  const dispatch = useAppDispatch();
  const lines = useAppSelector(({ audioCash }) => audioCash.audioGoodsList);
  const touchList = useAppSelector(({ audioCash }) => audioCash.touchList) ?? [];
  const scrollIndex = useAppSelector(({ audioCash }) => audioCash.scrollIndex);
  const [text, setText] = useState('');
  const [isTextMode, setIsTextMode] = useState(false);
  const [focusedCell, setFocusedCell] = useState<string>();
  const [showsPriceHint, setShowsPriceHint] = useState(true);
  const [isCancelling, setIsCancelling] = useState(false);
  // The result comes after the finger has been lifted.
  const isDropped = useRef(false);
  const hasLeft = useRef(false);
  const frame = useRef<View>(null);
  const list = useRef<AudioLineListHandle>(null);
  const { toast, showToast } = useSheetToast();
  const keyboard = useSystemKeyboard(frame);
  const hasLines = lines.length > 0;

  useEffect(() => {
    // Once the sheet stands still, and before anybody has said a name.
    const timer = setTimeout(() => preparePinyin().catch(() => undefined), SLIDE + 50);
    return () => {
      clearTimeout(timer);
      hasLeft.current = true;
    };
  }, []);

  const addText = async (order: string) => {
    const before = lines.length;
    await dispatch(addOrderText(order));
    if (before > LINES_ON_SHOW) setTimeout(() => list.current?.scrollToRow(before));
  };

  const markCancelling = (isInside: boolean) => {
    isDropped.current = isInside;
    setIsCancelling(isInside);
  };
  const recorder = useSpeechRecorder({
    onRecognizerResult: ({ duration, result }) => {
      if (hasLeft.current) return;
      recorder.stop();
      if (isDropped.current) {
        markCancelling(false);
        return;
      }
      const speech = result?.trim();
      if (duration <= SHORTEST_SPEECH) showToast('说话时间太短，请重试!');
      else if (!result) showToast('未识别到语音内容，请重说!');
      else if (!speech) showToast('说话时间太短，请重试.');
      else {
        void addText(speech);
        umAnalyticOnEvent('voice_order');
      }
    },
    onRecognizerError: (error) => {
      // A message only shows once the sheet no longer says that it is listening.
      recorder.stop();
      showToast(describeError(error));
    },
  });
  const talk = () => {
    vibrateOnPress();
    markCancelling(false);
    void checkAsrPermission();
    recorder.start();
  };

  const close = () => {
    hasLeft.current = true;
    recorder.stop();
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
    umAnalyticOnEvent('text_order');
  };
  const confirmLines = () => {
    const unmatched = lines.findIndex(({ batchItemId }) => !batchItemId);
    if (unmatched >= 0) {
      showToast('请先点击标红货品，重新选择');
      if (unmatched > 0) list.current?.scrollToRow(unmatched);
      return;
    }
    umAnalyticOnEvent('comfirm_generate_order');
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
    setShowsPriceHint(false);
    close();
    dispatch({ type: CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX, data: row });
    navigatorTool.setProps({ navigation }).push('SelectCashGood', {
      goodInfo: lines[row],
      index: row,
      showModal,
      selectAudioGoods: (goods: AudioGoodsModel, unit: ChosenUnit | undefined, index: number) =>
        dispatch(replaceLine(goods, unit, index)),
    });
  };

  const leaveCell = () => {
    setFocusedCell(undefined);
    sendFocus(AUDIO_ORDER_KEYBOARD_TYPE, -1);
  };
  const hearKey = ({ keyType }: KeyItem, touchLevel: string) => {
    if (keyType === KeyType.DEFAULT_SURE) leaveCell();
    else if (keyType === KeyType.DEFAULT_NEXT) {
      // Three cells a line: one line above the focused cell stays in sight, or the cell's own comes to the top.
      list.current?.scrollToRow(Math.round((touchList.indexOf(touchLevel) + 1) / 3));
    }
  };

  const talkPanel = (
    <TalkPanel
      hasLines={hasLines}
      isRecording={recorder.isRecording}
      isCancelling={isCancelling}
      onDown={talk}
      onUp={recorder.stop}
      onCancelZone={(isInside) => {
        if (isInside !== isDropped.current) markCancelling(isInside);
      }}
      openText={() => setIsTextMode(true)}
    />
  );

  const listening = [
    `${getAppName()}正在听…`,
    ...(recorder.secondsLeft <= LAST_SECONDS ? [`${recorder.secondsLeft}秒后将停止录音`] : []),
  ].join('\n');

  return (
    <PressBarrier style={styles.mask}>
      <View ref={frame} collapsable={false} style={[styles.frame, { paddingBottom: keyboard.covered }]}>
        <SlideIn>
          {hasLines ? (
            <>
              <SheetTitle isReady leave={cancel} confirm={confirmLines} />
              <AudioLineList
                ref={list}
                lines={lines}
                scrollIndex={scrollIndex}
                showsPriceHint={showsPriceHint}
                showToast={showToast}
                focus={(touchLevel) => {
                  setShowsPriceHint(false);
                  setFocusedCell(touchLevel);
                }}
                change={(row, key, value) => dispatch(changeCell(row, key, value))}
                remove={(row) => {
                  setShowsPriceHint(false);
                  // The cell that is being typed into would belong to another line.
                  leaveCell();
                  dispatch(deleteLine(row));
                }}
                pickGoods={pickGoods}
              />
              {focusedCell ? (
                <VRNKeyboard
                  keyboardType={AUDIO_ORDER_KEYBOARD_TYPE}
                  keyboradTag={AUDIO_ORDER_KEYBOARD_TYPE}
                  defaultTouchLevel={focusedCell}
                  touchLevelList={touchList}
                  onKeyClickListener={hearKey}
                />
              ) : (
                talkPanel
              )}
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
          <View style={[styles.overList, { paddingBottom: keyboard.covered }]}>
            <View style={[styles.sheet, keyboard.isShown ? styles.textModeTyping : styles.textMode]}>
              <SheetTitle
                isBack
                isReady={Boolean(text)}
                leave={() => setIsTextMode(false)}
                confirm={confirmText}
              />
              <OrderTextBox
                autoFocus
                value={text}
                onChangeText={setText}
                showToast={showToast}
                style={styles.wholeBox}
                placeholder={pasteHint('您可以点击')}
              />
            </View>
          </View>
        )}
      </View>
      <SheetMessage text={recorder.isRecording ? listening : toast} />
    </PressBarrier>
  );
}

/** Lets the sheet rise from below. */
function SlideIn({ children }: { children: ReactNode }) {
  const offset = useRef(new Animated.Value(sz.screenHeight)).current;
  useEffect(() => {
    const rise = Animated.timing(offset, {
      toValue: 0,
      duration: SLIDE,
      useNativeDriver,
      isInteraction: false,
    });
    rise.start();
    return () => rise.stop();
  }, [offset]);
  return (
    <Animated.View style={[styles.sheet, { transform: [{ translateY: offset }] }]}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: color.background_modal },
  frame: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  sheet: {
    maxHeight: '96%',
    backgroundColor: color.text_white,
    ...bs.setBorderTopLeftRadius(24),
    ...bs.setBorderTopRightRadius(24),
    overflow: 'hidden',
  },
  firstBox: { ...bs.setHeight(600), ...bs.setMarginBottom(24), flexShrink: 1 },
  overList: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    backgroundColor: color.background_modal,
  },
  textMode: { height: sz.screenHeight * 0.8 },
  // What the keyboard leaves of it.
  textModeTyping: { height: sz.screenHeight * 0.9, flexShrink: 1 },
  wholeBox: { flex: 1, marginBottom: bs.setHeight(24).height + safeArea.bottom },
});
