/*
 * Reports a hold of the talk button to the owner and draws the state that the owner hands back;
 * the panel itself remembers no more than where the cancel image is. While isRecording is set,
 * that image is mounted, measured once it has a layout, and compared with the finger's position on
 * each move. The answer goes out through onCancelZone and returns as isCancelling, which turns the
 * text red and swaps the image.
 */
import { useEffect, useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { HoldArea } from './HoldArea';

interface TalkPanelProps {
  /** The panel stands below lines: lower, and with a way to type. */
  hasLines: boolean;
  isRecording: boolean;
  isCancelling: boolean;
  onDown: () => void;
  /**
   * Also handed to the hold area as onLost, so a hold that is lost ends just like one that is let
   * go.
   */
  onUp: () => void;
  /** The finger has moved onto the cancel image, or off it. */
  onCancelZone: (isInside: boolean) => void;
  openText: () => void;
}

/**
 * Edges in page coordinates, the last two values that measure reports; the finger's position is
 * compared with them unconverted.
 */
interface Rectangle {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** The big button that is held while an order is spoken. */
export function TalkPanel({
  hasLines,
  isRecording,
  isCancelling,
  onDown,
  onUp,
  onCancelZone,
  openText,
}: TalkPanelProps) {
  const cancel = useRef<View>(null);
  const cancelZone = useRef<Rectangle>(undefined);
  useEffect(() => {
    // The image unmounts with the end of a recording. Its old place must not count in the next one
    // before the new image has been measured.
    if (!isRecording) cancelZone.current = undefined;
  }, [isRecording]);

  // Needs a real native view, hence collapsable={false} below: Android may otherwise flatten a
  // wrapper away, and there would be nothing to measure.
  const measureCancel = () =>
    cancel.current?.measure((_x, _y, width, height, left, top) => {
      // An image at left 30 and top 600 that is 52 wide and 52 high is kept as 30 to 82 and 600 to
      // 652.
      cancelZone.current = { left, top, right: left + width, bottom: top + height };
    });
  const move = (x: number, y: number) => {
    const zone = cancelZone.current;
    // Before the first measurement nothing is reported, so the owner's cancelling state stays as
    // it was.
    if (!zone) return;
    // The edges count as inside. This runs on each move, not just on a crossing, so the owner gets
    // the same answer many times in a row.
    onCancelZone(x >= zone.left && x <= zone.right && y >= zone.top && y <= zone.bottom);
  };

  // By the figures in the styles, the hint takes 56 + 12 and the small button 168, together 236,
  // which fits the low panel's 268; the big button would need 284.
  const talkSize = hasLines ? styles.smallTalk : styles.talk;
  return (
    <View style={[styles.panel, hasLines ? styles.low : styles.high]}>
      <View style={styles.side}>
        {isRecording && (
          <>
            <Text style={[styles.cancelText, isCancelling && styles.cancelling]}>取消</Text>
            <View
              ref={cancel}
              accessible
              accessibilityLabel="松手取消"
              collapsable={false}
              onLayout={measureCancel}
            >
              <Image
                source={isCancelling ? img.closeSpeakingImg : img.closeSpeakImg}
                style={styles.sideImage}
              />
            </View>
          </>
        )}
      </View>
      <View style={styles.middle}>
        <View style={styles.hint}>
          {isRecording && !hasLines ? (
            <Image source={img.speakingGif} resizeMode="contain" style={styles.speaking} />
          ) : (
            <Text style={styles.hintText}>请按住说话</Text>
          )}
        </View>
        <HoldArea label="按住说话" onDown={onDown} onMove={move} onUp={onUp} onLost={onUp}>
          <Image source={isRecording ? img.speakingImg : img.speakBtnImg} style={talkSize} />
        </HoldArea>
      </View>
      <View style={styles.side}>
        {hasLines && !isRecording && (
          <DimPressArea accessibilityRole="button" accessibilityLabel="输入文字" onPress={openText}>
            <Image source={img.editSpeakImg} style={styles.sideImage} />
          </DimPressArea>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: color.background_page_common,
    paddingBottom: safeArea.bottom,
  },
  high: { height: bs.setHeight(408).height + safeArea.bottom },
  low: { height: bs.setHeight(268).height + safeArea.bottom },
  side: { flex: 1, alignItems: 'center' },
  sideImage: bs.setSquareImageStyle(104),
  cancelText: { ...bs.setFont(28), ...bs.setMarginBottom(12), color: color.text_subtitle },
  cancelling: { color: color.text_red_warning },
  middle: { alignItems: 'center' },
  hint: { ...bs.setHeight(56), ...bs.setMarginBottom(12), justifyContent: 'center' },
  hintText: { ...bs.setFont(30), color: color.text_subtitle },
  speaking: bs.setRectangleImageStyle(168, 56),
  talk: bs.setSquareImageStyle(216),
  smallTalk: bs.setSquareImageStyle(168),
});
