/*
 * Lets the user write an order by typing or by holding a talk button, and hands the trimmed text
 * to gobackListener. The box shows two states joined together: text, which is settled, and
 * interim, which the recogniser keeps replacing until a final result is added to text. Pressing
 * and releasing the button start and stop the recorder, whose callbacks feed these states. Each
 * way out runs through leave, which tells the caller and closes the page once.
 */
import { useRef, useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { TextBox } from '@/common/component/form/TextBox';
import { PageContainer } from '@/common/component/page/PageContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { HoldArea } from './HoldArea';
import { RecordProgressRing } from './RecordProgressRing';
import {
  checkAsrPermission,
  describeError,
  LONGEST_RECORDING,
  useSpeechRecorder,
  vibrateOnPress,
} from './useSpeechRecorder';
import { useSystemKeyboard } from './useSystemKeyboard';

/**
 * Merges the page into the shared RouteParams interface, which lets ScreenProps<'AudioOrder'> know
 * the type of its params.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    AudioOrder: AudioOrderParams;
  }
}

export interface AudioOrderParams {
  bundle?: { title?: string; text?: string };
  /** Gets the order's text, or nothing when the page was left without confirming. */
  gobackListener?: (text?: string) => void;
}

const PLACEHOLDER = '可长按粘贴货品，样例如下：\n白菜,5斤,1块1斤\n萝卜,6斤,2块1斤';

/** Writes an order as a text, typed or spoken. What becomes of the text is its caller's matter. */
export function AudioOrder(props: ScreenProps<'AudioOrder'>) {
  // The params may be missing altogether; the page then starts empty, under its default title, and
  // reports to nobody.
  const { bundle, gobackListener } = props.route.params ?? {};
  const [text, setText] = useState(bundle?.text ?? '');
  /** Shown behind the text while the user is still speaking. */
  const [interim, setInterim] = useState('');
  // Swaps the microphone icon for the talk button. Nothing here sets it back, so the button stays
  // until the page is left.
  const [mixModel, setMixModel] = useState(false);
  const [showRecordUI, setShowRecordUI] = useState(false);
  // A ref and not a state, because press reads it after an await, when a state captured at the
  // start would be out of date.
  const isHeld = useRef(false);
  // Set once by leave and never reset. Results that arrive later are ignored, and a second leave
  // does nothing.
  const exit = useRef(false);
  const frame = useRef<View>(null);
  const { covered } = useSystemKeyboard(frame);

  const recorder = useSpeechRecorder({
    onResult: ({ result = '' }, isLatest) => {
      if (exit.current) return;
      // Adds to the newest text instead of the one captured at drawing, so results in quick
      // succession all count: 葱1把， followed by 白菜5斤 and 萝卜6斤 gives 葱1把，白菜5斤萝卜6斤.
      setText((before) => before + result);
      // A result that isn't the latest still adds its words, but must not wipe the interim words
      // or end the recording picture, which may belong to a newer recording.
      if (!isLatest) return;
      setInterim('');
      setShowRecordUI(false);
    },
    onInterim: setInterim,
    onError: (error) => {
      // What is shown has to be what is confirmed.
      setInterim('');
      Toast.show(describeError(error));
    },
    // The finger may still be down at this point, so the picture can't wait for release.
    onTimeUp: () => setShowRecordUI(false),
  });

  const press = async () => {
    isHeld.current = true;
    vibrateOnPress();
    serviceAnalytics(analyticEvent.VoiceButtonCount);
    setShowRecordUI(true);
    await checkAsrPermission();
    // The permission check may outlast the press. Without this test a finger lifted meanwhile
    // would be followed by a recording that no release is left to stop.
    if (isHeld.current && !exit.current) recorder.start();
  };
  const release = () => {
    // Cleared first, so a press still waiting for permission won't start the recorder.
    isHeld.current = false;
    setShowRecordUI(false);
    recorder.stop();
  };

  const leave = (confirmed?: string) => {
    if (exit.current) return;
    // Set before stopping, so that a result set off by stop is already ignored.
    exit.current = true;
    recorder.stop();
    // Called without an argument, which tells the caller that nothing was confirmed.
    if (confirmed === undefined) gobackListener?.();
    else gobackListener?.(confirmed);
    navigatorTool.close(props);
  };
  const confirm = () => {
    // Spaces and line breaks alone count as no text: " \n " becomes empty, and the page stays open
    // with a message.
    const order = text.trim();
    if (order) leave(order);
    else Toast.show('请输入文本内容');
  };

  return (
    <PageContainer
      title={bundle?.title ?? '文本开单'}
      leftItem={{ layout: 'back', title: '', onPress: () => leave() }}
      showBottomLine
      blockSideslipBack={() => {
        leave();
        return true;
      }}
    >
      <View ref={frame} collapsable={false} style={[styles.page, { paddingBottom: covered }]}>
        <TextBox
          multiline
          autoFocus
          maxLength={600}
          textAlignVertical="top"
          barId="audioOrderText"
          placeholder={PLACEHOLDER}
          placeholderTextColor={color.text_placeholder}
          value={text + interim}
          onChangeText={(typed) => {
            // The box hands back everything it shows, interim words included, so all of it becomes
            // text and interim has to be emptied. Otherwise 葱 with the interim 白菜, edited to 葱白菜1,
            // would show as 葱白菜1白菜.
            setText(typed);
            setInterim('');
          }}
          onBlur={Keyboard.dismiss}
          boxStyle={styles.box}
          style={styles.input}
        />
        <View style={styles.bar}>
          {mixModel ? (
            <HoldArea label="按住说话" style={styles.talk} onDown={press} onUp={release}>
              <Image source={showRecordUI ? img.speakingImg : img.speakBtnImg} style={styles.talkImage} />
              {showRecordUI && (
                <RecordProgressRing size={styles.talkImage.width} duration={LONGEST_RECORDING} />
              )}
            </HoldArea>
          ) : (
            <DimPressArea
              accessibilityRole="button"
              accessibilityLabel="语音输入"
              onPress={() => {
                setMixModel(true);
                Keyboard.dismiss();
              }}
            >
              <Image source={img.speakImg} style={styles.icon} />
            </DimPressArea>
          )}
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="确定"
            style={styles.confirm}
            onPress={confirm}
          >
            <Image source={img.greenConfirmImg} style={styles.tick} />
          </DimPressArea>
        </View>
      </View>
    </PageContainer>
  );
}

/**
 * In the units of bs, the talk button starts at 24 and is 200 high, so it ends at 224 and stands
 * 96 above the bar of 128. The bottom padding of 112 keeps the last line of the input clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.text_white },
  box: { flex: 1, alignItems: 'stretch' },
  input: {
    ...bs.setPadding(32),
    // The talk button rises above the bar.
    ...bs.setPaddingBottom(112),
    ...bs.setFont(34),
    lineHeight: bs.setHeight(52).height,
    color: color.text_main_color,
  },
  bar: {
    ...bs.rowStartC,
    ...bs.setHeight(128),
    ...bs.setPaddingHorizontal(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
  },
  icon: bs.setSquareImageStyle(96),
  // Larger than the bar: it stands in the middle and rises above it.
  talk: { position: 'absolute', ...bs.setBottom(24), ...bs.setLeft(275) },
  talkImage: bs.setSquareImageStyle(200),
  confirm: {
    marginLeft: 'auto',
    ...bs.setSquareImageStyle(96),
    ...bs.setBorderRadius(48),
    ...bs.rowCenterC,
    backgroundColor: '#DFF7E6',
  },
  tick: bs.setSquareImageStyle(56),
});
