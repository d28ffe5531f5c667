/*
 * Draws a bottom sheet with a head row or a bottom cancel row around its children, and decides
 * which presses may end it. Cancel and confirm both lead to `slideOut`, which starts the slide
 * from `useSlidingSheet`; the `closer` given to that hook determines which layer goes with it. One
 * `busy` flag is shared by the buttons, so a press during a pending answer or a running slide is
 * ignored. The flag is a ref because two presses can arrive before the next render, and both must
 * see its current value.
 */
import { type ReactNode, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { sz } from '@/common/style/sz';
import { NormalButton } from '../button/VRNButton';
import { useSlidingSheet } from '../layers/useSlidingSheet';
import { DimPressArea } from '../press/DimPressArea';
import { PressBarrier } from '../press/PressBarrier';
import { OpeningShield } from '../press/SecondTapShield';
import { PopupAnimatedView } from './PopupAnimatedView';
import { popupCloser } from './popupLayer';

export interface PopupContainerProps {
  /**
   * Shown in the head row, so it has no effect together with `hideHeadView`; the same holds for
   * the confirm button.
   */
  title?: string;
  /** With it the head row has a confirm button; true closes the sheet. */
  confirm?: () => boolean | Promise<boolean>;
  confirmTitle?: string;
  /** Called by the cancel buttons before the sheet slides out. */
  closeCallback?: () => void;
  /** No head row, but a cancel row at the bottom. */
  hideHeadView?: boolean;
  headViewStyle?: StyleProp<ViewStyle>;
  /**
   * False puts the children in a plain view with the same height limits, where longer content
   * doesn't scroll by itself.
   */
  autoScroll?: boolean;
  bodyStyle?: StyleProp<ViewStyle>;
  /** Closes the layer that the sheet lies on, where that isn't the popup. */
  closer?: () => () => void;
  children?: ReactNode;
}

/** The standard bottom sheet. It slides in by itself and takes its layer along when it has slid out. */
export function PopupContainer({
  title,
  confirm,
  confirmTitle = '确定',
  closeCallback,
  hideHeadView = false,
  headViewStyle,
  autoScroll = true,
  bodyStyle,
  closer = popupCloser,
  children,
}: PopupContainerProps) {
  const { bottom, slideOut: slide } = useSlidingSheet(closer);
  // Taps are over once the sheet leaves or while an answer is awaited.
  const busy = useRef(false);

  // Sets the flag again because `pressConfirm` has cleared it by the time it gets here. Without
  // that, cancel could still run `closeCallback` while a confirmed sheet slides away.
  const slideOut = () => {
    busy.current = true;
    slide();
  };

  // The flag is set before the callback, so a second press finds it set and `closeCallback` runs
  // once.
  const cancel = () => {
    if (busy.current) return;
    busy.current = true;
    closeCallback?.();
    slideOut();
  };

  // Cancel is blocked too while the answer is pending. The `finally` frees the buttons after an
  // answer of false or a failure, so the user can try again; a failure leaves the sheet open and
  // passes on to the caller as a rejection.
  const pressConfirm = async () => {
    if (busy.current || !confirm) return;
    busy.current = true;
    let done = false;
    try {
      done = await confirm();
    } finally {
      busy.current = false;
    }
    if (done) slideOut();
  };

  const panel = (
    <PressBarrier style={styles.panel}>
      {!hideHeadView && (
        <View style={[styles.head, headViewStyle]}>
          <View style={styles.headSide}>
            <DimPressArea accessibilityRole="button" style={styles.cancel} onPress={cancel}>
              <Text style={styles.cancelText}>取消</Text>
            </DimPressArea>
          </View>
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <View style={[styles.headSide, styles.headEnd]}>
            {confirm && (
              <NormalButton
                title={confirmTitle}
                titleColor={color.lightGreen01B755}
                font={styles.confirmFont}
                style={styles.confirm}
                hitSlop={10}
                onPress={pressConfirm}
              />
            )}
          </View>
        </View>
      )}
      {autoScroll ? (
        <ScrollView
          style={[styles.body, bodyStyle]}
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
      ) : (
        <View style={[styles.body, bodyStyle]}>{children}</View>
      )}
      {hideHeadView && (
        <>
          <View style={styles.separator} />
          <DimPressArea accessibilityRole="button" style={styles.bottomCancel} onPress={cancel}>
            <Text style={styles.bottomCancelText}>取消</Text>
          </DimPressArea>
        </>
      )}
    </PressBarrier>
  );

  // With `fullScreen` no press area is drawn above the panel, so that space belongs to the layer
  // behind, such as the mask of `showPopupWithContent`.
  return (
    <>
      <PopupAnimatedView bottom={bottom} fullScreen canTouchHidden hidden={slideOut} content={panel} />
      <OpeningShield />
    </>
  );
}

/**
 * Both head sides have the width 150, which keeps the title centred even when there is no confirm
 * button. The body may shrink but not grow: it follows its content between 224 and 1080, and gives
 * way first when the panel reaches 90% of the height.
 */
const styles = StyleSheet.create({
  panel: {
    width: '100%',
    // On a pad the longest body would push the head row off the screen.
    maxHeight: '90%',
    justifyContent: 'space-between',
    backgroundColor: '#ffffff',
    ...bs.setBorderTopLeftRadius(24),
    ...bs.setBorderTopRightRadius(24),
    overflow: 'hidden',
    paddingBottom: safeArea.bottom,
  },
  head: {
    ...bs.setHeight(96),
    ...bs.setPaddingHorizontal(sz.sideMarginSize),
    ...bs.rowSbC,
    backgroundColor: '#FEFEFE',
  },
  headSide: { ...bs.setWidth(150), height: '100%', ...bs.rowStartC },
  headEnd: { justifyContent: 'flex-end' },
  cancel: { ...bs.setPaddingRight(40), height: '100%', justifyContent: 'center' },
  cancelText: { ...bs.setFont(32), fontWeight: '500', color: '#5E5E5E' },
  title: {
    flex: 1,
    ...bs.setFont(32),
    fontWeight: '700',
    color: color.text_normal_black,
    textAlign: 'center',
  },
  confirm: { ...bs.setWidth(120), ...bs.setHeight(56), justifyContent: 'flex-end' },
  confirmFont: { ...bs.setFont(32), fontWeight: '500' },
  body: { flexGrow: 0, flexShrink: 1, ...bs.setMinHeight(224), ...bs.setMaxHeight(1080) },
  separator: { ...bs.setHeight(12), backgroundColor: '#F5F5F5' },
  bottomCancel: { ...bs.setHeight(112), ...bs.rowCenterC, backgroundColor: '#ffffff' },
  bottomCancelText: { ...bs.setFont(32), color: '#5E5E5E' },
});
