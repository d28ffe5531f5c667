/*
 * Draws a titled sheet with an order text box over a darkened background and fits its height to
 * the keyboard. Text and actions come from the parent, and the title's confirm is ready as soon as
 * the box isn't empty.
 */
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { sz } from '@/common/style/sz';
import { OrderTextBox, type OrderTextBoxProps, pasteHint } from './OrderTextBox';
import { SheetTitle } from './SheetTitle';
import { sheetStyle } from './SlideIn';

interface OrderTextSheetProps extends Pick<OrderTextBoxProps, 'value' | 'onChangeText' | 'showToast'> {
  /**
   * The covered height has to be padded here as well, since an absolutely placed view ignores its
   * parent's padding.
   */
  keyboard: { isShown: boolean; covered: number };
  leave: () => void;
  confirm: () => void;
}

/** Lies over the lines while more of them are typed or pasted. */
export function OrderTextSheet({ keyboard, leave, confirm, ...box }: OrderTextSheetProps) {
  return (
    <View style={[styles.overList, { paddingBottom: keyboard.covered }]}>
      <View style={[sheetStyle, keyboard.isShown ? styles.typing : styles.sheet]}>
        <SheetTitle isBack isReady={Boolean(box.value)} leave={leave} confirm={confirm} />
        <OrderTextBox {...box} autoFocus style={styles.box} placeholder={pasteHint('您可以点击')} />
      </View>
    </View>
  );
}

/**
 * React Native doesn't shrink views by default, hence flexShrink in typing. With a screen of 800
 * and 300 covered, the wished 720 shrinks to the remaining 500.
 */
const styles = StyleSheet.create({
  overList: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    backgroundColor: color.background_modal,
  },
  sheet: { height: sz.screenHeight * 0.8 },
  // What the keyboard leaves of it.
  typing: { height: sz.screenHeight * 0.9, flexShrink: 1 },
  box: { flex: 1, marginBottom: bs.setHeight(24).height + safeArea.bottom },
});
