/*
 * Draws the banner for a finished transaction: a title and a labelled amount, chosen by `type`.
 * One animated offset moves the card, first for the slide into view and then under the finger.
 * Letting go ends the banner through `hide`, and a touch that wasn't a swipe upwards also goes to
 * `callback`. The time it stays without a touch is set by VrnToast.tsx, not here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Image, PanResponder, StyleSheet, Text, View } from 'react-native';
import { animate } from '@/common/component/layers/animate';
import { endTouch } from '@/common/component/press/endTouch';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { ToastType } from '@/core/ToastType';

export interface ToatContentViewProps {
  type: ToastType;
  /** The amount as it is shown. */
  content: string | number;
  /** Called when the banner is tapped. */
  callback?: (type: ToastType) => void;
  /** The buyer of a historic credit. */
  extraData?: { buyerName?: string };
  hide: () => void;
}

/**
 * The `Record` makes the compiler ask for an entry when a kind is added. The label stands before
 * the amount, as in 实收 123.5 元.
 */
const texts: Record<ToastType, { title: string; label: string }> = {
  [ToastType.cash]: { title: '收银成功', label: '实收' },
  [ToastType.credit]: { title: '赊欠成功', label: '赊欠' },
  [ToastType.repayment]: { title: '还款成功', label: '还款' },
  [ToastType.memoCreate]: { title: '开码单成功', label: '应收' },
  [ToastType.importHistortCredit]: { title: '录入成功', label: '录入赊欠' },
  [ToastType.returnGood]: { title: '退货成功', label: '退货' },
  [ToastType.collectBasket]: { title: '收筐成功', label: '收筐' },
};

/**
 * Where the slide begins, in points relative to the card's resting place at 0.
 */
const ABOVE = -200;
/** Points that a finger moves up to send the banner away. */
const SWIPE_AWAY = 30;
const LONGEST_NAME = 10;

const shorten = (name: string) => {
  // Spreading splits by code points, so a character made of two UTF-16 units isn't cut in half. A
  // name of 13 characters becomes its first 10 and three dots; one of 10 stays whole.
  const letters = [...name];
  return letters.length > LONGEST_NAME ? `${letters.slice(0, LONGEST_NAME).join('')}...` : name;
};

const always = () => true;

/** The card that slides down. It follows a finger upwards; a tap on it goes to the caller. */
export function ToatContentView({ type, content, callback, extraData, hide }: ToatContentViewProps) {
  // One value for the whole life of the card: a new one on each render would throw it back to its
  // start.
  const [offset] = useState(() => new Animated.Value(ABOVE));
  // Turns false at the first release and stays so, which keeps a second touch on the same card
  // from calling back again.
  const live = useRef(true);

  useEffect(() => {
    animate(offset, { toValue: 0, duration: 300, easing: Easing.out(Easing.cubic) }).start();
    // Covers a banner that is removed while it is still sliding in.
    return () => offset.stopAnimation();
  }, [offset]);

  const release = (dy: number) => {
    if (!live.current) return;
    live.current = false;
    // Gone before the caller hears of it: the caller may show the next one.
    hide();
    // The distance has to reach the limit to count as a swipe: -29 still calls back, -30 doesn't.
    // A pull downwards, such as 80, counts as a tap.
    if (dy > -SWIPE_AWAY) callback?.(type);
  };

  // The capture handlers claim a touch before the views inside the card can.
  const touches = PanResponder.create({
    onStartShouldSetPanResponder: always,
    onStartShouldSetPanResponderCapture: always,
    onMoveShouldSetPanResponder: always,
    onMoveShouldSetPanResponderCapture: always,
    onShouldBlockNativeResponder: always,
    // Once the card has the touch, it refuses to hand it to another view that asks, so that the
    // release arrives here.
    onPanResponderTerminationRequest: () => false,
    // Setting the value also stops a slide that is still running. The limit of 0 keeps the card
    // from being pulled below its place: a `dy` of -12 moves it up by 12, one of 80 leaves it at
    // 0.
    onPanResponderMove: (_event, { dy }) => offset.setValue(Math.min(dy, 0)),
    onPanResponderRelease: (event, { dy }) => {
      endTouch(event);
      release(dy);
    },
  });

  // A kind that isn't in the table at run time gives empty words instead of an error.
  const { title = '', label = '' } = texts[type] ?? {};
  // Other kinds show no name, even if the caller passes one.
  const buyerName = type === ToastType.importHistortCredit ? extraData?.buyerName : undefined;

  return (
    <View pointerEvents="box-none" style={styles.area}>
      <Animated.View
        {...touches.panHandlers}
        testID="result-banner"
        accessible
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
        style={[styles.card, { transform: [{ translateY: offset }] }]}
      >
        <LinearGradient colors={ground} start={left} end={right} style={StyleSheet.absoluteFill} />
        <Image source={img.orderSuccessIcon} style={styles.icon} />
        <Text style={styles.title}>{title}</Text>
        <View style={styles.right}>
          {buyerName ? (
            <Text numberOfLines={1} style={styles.name}>
              {shorten(buyerName)}
            </Text>
          ) : null}
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.line}>
            {`${label} `}
            <Text style={styles.amount}>{content}</Text>
            {' 元'}
          </Text>
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * Both points lie at half the height, so the colours run straight from left to right.
 */
const left = { x: 0, y: 0.5 };
const right = { x: 1, y: 0.5 };
const ground = ['#DDF6E8', '#FFFFFF'] as const;

const styles = StyleSheet.create({
  area: { width: '100%', alignItems: 'center', paddingTop: safeArea.top },
  card: {
    ...bs.setRectangleImageStyle(710, 148),
    ...bs.setMarginTop(5),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderRadius(16),
    ...bs.rowStartC,
    backgroundColor: color.background_white_common,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
    overflow: 'hidden',
  },
  icon: bs.setSquareImageStyle(56),
  title: { ...bs.setFont(34), ...bs.setBold(700), ...bs.setMarginLeft(16), color: color.text_normal_black },
  right: { flex: 1, ...bs.setMarginLeft(16), alignItems: 'flex-end' },
  name: { ...bs.setFont(28), ...bs.setMarginBottom(4), color: color.text_main_title },
  line: { ...bs.setFont(28), color: color.text_main_title },
  amount: { ...bs.setFont(44), ...bs.setBold(700), color: color.text_importantAmount },
});
