import { LinearGradient } from 'expo-linear-gradient';
import { Component, type ReactElement, type ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { animate } from '../component/layers/animate';
import { MaskPressArea } from '../component/press/MaskPressArea';
import { isText } from '../component/texts/isText';
import { bs } from '../style/bs';
import { color } from '../style/color';
import { designMetrics } from '../style/designMetrics';
import {
  type Box,
  type ContentPlaceOptions,
  MARGIN,
  placeContent,
  placeNumber,
  placeTip,
} from './markLayout';

export interface IntroModalProps extends ContentPlaceOptions {
  /** Extra style of the box around custom content. */
  cusStyle?: StyleProp<ViewStyle>;
  /** The built-in tip spans the screen. */
  fullWidth?: boolean;
  /** A green strip joins the view and the built-in tip. */
  extraSpace?: boolean;
  /** Draws something else than the built-in tip. */
  contentRender?: (content: ReactNode, step: number) => ReactNode;
  showStepNumber?: boolean;
  /** Leaves out the copy of the view above the mask. */
  hiddenInnerView?: boolean;
  maskStyle?: StyleProp<ViewStyle>;
  maskClosable?: boolean;
  close: () => void;
}

/** What the mask shows of a step. */
export interface ShownStep {
  copy: ReactElement | null;
  /** From 1. */
  step: number;
  content: ReactNode;
  /** The place of the view itself, for its copy. */
  box: Box;
}

interface IntroModalState {
  highlight: Box | null;
  shown: ShownStep | null;
}

const { width, height } = designMetrics;
const window = { width, height };

/** The mask of a guide, with a copy of the view in question and what there is to say about it. */
export class IntroModal extends Component<IntroModalProps, IntroModalState> {
  override state: IntroModalState = { highlight: null, shown: null };

  private readonly opacity = new Animated.Value(0);

  override componentWillUnmount(): void {
    this.opacity.stopAnimation();
  }

  /** Lays everything out around a box of the window. */
  animateMove(box: Box): void {
    this.setState({ highlight: box });
  }

  show(shown: ShownStep | null): void {
    this.setState({ shown });
  }

  toggleTooltip(show: boolean): void {
    animate(this.opacity, { toValue: show ? 1 : 0, duration: 100 }).start();
  }

  private renderTip(box: Box, { content, step }: ShownStep): ReactNode {
    const { contentRender, cusStyle, fullWidth, extraSpace } = this.props;
    const { opacity } = this;
    if (contentRender) {
      return (
        <Animated.View style={[styles.placed, placeContent(box, window, this.props), cusStyle, { opacity }]}>
          {contentRender(content, step)}
        </Animated.View>
      );
    }
    const { isBelow, edge, tip, arrow, strip } = placeTip(box, window, fullWidth);
    // The colour that the tip has where the arrow leaves it.
    const tint = edge === 'left' ? tipColors[0] : tipColors[1];
    return (
      <>
        {extraSpace && <Animated.View style={[styles.strip, strip, { opacity, backgroundColor: tint }]} />}
        <Animated.View
          style={[
            isBelow ? styles.arrowUp : styles.arrowDown,
            isBelow ? { borderBottomColor: tint } : { borderTopColor: tint },
            arrow,
            { opacity },
          ]}
        />
        <Animated.View style={[styles.placed, tip, { opacity }]}>
          <LinearGradient colors={tipColors} start={corner} end={oppositeCorner} style={styles.tip}>
            {isText(content) ? <Text style={styles.text}>{content}</Text> : content}
          </LinearGradient>
        </Animated.View>
      </>
    );
  }

  override render(): ReactNode {
    const { maskStyle, maskClosable = true, showStepNumber = true, hiddenInnerView = false } = this.props;
    const { highlight, shown } = this.state;
    return (
      <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
        <MaskPressArea
          testID="intro-mask"
          style={[styles.mask, maskStyle]}
          onPress={maskClosable ? this.props.close : undefined}
        />
        {highlight && shown && (
          <>
            {!hiddenInnerView && (
              <View pointerEvents="none" style={[styles.placed, shown.box]}>
                {shown.copy}
              </View>
            )}
            {showStepNumber && (
              <View pointerEvents="none" style={[styles.number, placeNumber(highlight, window)]}>
                <Text style={styles.numberText}>{shown.step}</Text>
              </View>
            )}
            {this.renderTip(highlight, shown)}
          </>
        )}
      </View>
    );
  }
}

const tipColors = ['#3ED488', color.lightGreen01B755] as const;
const corner = { x: 0, y: 0 };
const oppositeCorner = { x: 1, y: 1 };

const arrow: ViewStyle = {
  position: 'absolute',
  borderLeftWidth: 15,
  borderRightWidth: 15,
  borderColor: 'transparent',
};

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  placed: { position: 'absolute' },
  number: {
    position: 'absolute',
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: '#ffffff',
    backgroundColor: color.lightGreen01B755,
    ...bs.columnCenterC,
  },
  numberText: { fontSize: 12, lineHeight: 16, fontWeight: '700', color: '#ffffff' },
  // The upper half of this one is empty: its tip is 15 points below its top.
  arrowUp: { ...arrow, borderTopWidth: 15, borderBottomWidth: 15 },
  arrowDown: { ...arrow, borderTopWidth: 15 },
  strip: { position: 'absolute', width: 5, height: 8 + MARGIN },
  tip: {
    ...bs.setMinHeight(80),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    ...bs.setBorderRadius(16),
    ...bs.columnCenterC,
  },
  text: { ...bs.setFont(32), ...bs.setBold(500), color: '#ffffff', textAlign: 'center' },
});
