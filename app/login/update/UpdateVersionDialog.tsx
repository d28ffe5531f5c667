/*
 * Draws the offer of a new version as a card over a dimmed screen: a picture, the version,
 * scrolling notes and the buttons. It holds no state of its own. The props decide what is seen,
 * and a press only calls back, so the dialog stays open until its owner clears `visible`. With
 * `force` both ways to decline are left out, and updating is the one button that remains.
 */
import { Image, Modal, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { inputReset } from '@/common/style/inputReset';
import { getAppName } from '@/platform/brand';

interface Props {
  visible: boolean;
  /**
   * Missing or empty, it leaves no badge. The `!!` in the markup matters: a bare empty string
   * would become a child of the card outside a `Text`, which React Native doesn't allow.
   */
  version?: string;
  /** What is new. */
  content?: string;
  /** There is no way past the dialog but the update. */
  force?: boolean;
  pressConfirm: () => void;
  /**
   * Called by the cross and by the line below the confirm button; neither is rendered when `force`
   * is set.
   */
  pressCancel: () => void;
}

/** Offers a new package. */
export function UpdateVersionDialog({ visible, version, content, force, pressConfirm, pressCancel }: Props) {
  return (
    // The back key closes nothing here: the person decides by a button.
    <Modal visible={visible} transparent animationType="none" onRequestClose={() => undefined}>
      {/* It takes the focus in browsers, which would otherwise frame the first button. */}
      <View tabIndex={-1} style={[styles.mask, inputReset]}>
        <View style={styles.card}>
          <Image source={img.iconUpdate} style={styles.picture} />
          {!force && (
            <DimPressArea
              style={styles.close}
              onPress={pressCancel}
              accessibilityRole="button"
              accessibilityLabel="关闭"
            >
              <Image source={img.closeBlack} style={styles.closeIcon} />
            </DimPressArea>
          )}
          <Text style={styles.title}>{getAppName()}有新的版本可以更新啦</Text>
          {!!version && <Text style={styles.version}>{version}</Text>}
          <ScrollView style={styles.notes}>
            <Text style={styles.content}>{content}</Text>
          </ScrollView>
          <DimPressArea style={styles.confirm} onPress={pressConfirm} accessibilityRole="button">
            <Text style={styles.confirmText}>立即更新</Text>
          </DimPressArea>
          {!force && (
            <DimPressArea onPress={pressCancel} accessibilityRole="button">
              <Text style={styles.skip}>暂不更新，直接跳过</Text>
            </DimPressArea>
          )}
        </View>
      </View>
    </Modal>
  );
}

/**
 * Only the notes adapt to the space. Short ones take their own height because they don't grow,
 * long ones scroll within the limit set from 350, and when the card reaches 94% of the screen they
 * shrink further, so that the buttons stay in reach. `overflow: 'hidden'` on the card cuts the
 * picture, as wide as the card itself, to the rounded corners. The confirm button's radius of 44
 * is half its height of 88, which makes its ends round.
 */
const styles = StyleSheet.create({
  mask: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
  card: {
    ...bs.setWidth(606),
    ...bs.setBorderRadius(24),
    ...bs.setPaddingBottom(32),
    // On a low screen the notes give way.
    maxHeight: '94%',
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  picture: { ...bs.setWidth(606), ...bs.setHeight(360) },
  close: { ...bs.setTop(16), ...bs.setRight(16), position: 'absolute' },
  closeIcon: { ...bs.setSquareImageStyle(50), opacity: 0.3 },
  title: { ...f.h3, ...bs.setMarginTop(24), color: 'black' },
  version: {
    ...f.h1,
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(20),
    ...bs.setPaddingVertical(4),
    ...bs.setBorderRadius(20),
    flexShrink: 0,
    overflow: 'hidden',
    color: color.text_green,
    backgroundColor: color.background_green_light,
  },
  notes: {
    ...bs.setMarginTop(24),
    ...bs.setMarginHorizontal(40),
    maxHeight: bs.setHeight(350).height,
    flexGrow: 0,
    flexShrink: 1,
    alignSelf: 'stretch',
  },
  content: { ...f.h1, lineHeight: f.lineHeight(18), color: color.text_title },
  confirm: {
    ...bs.setWidth(300),
    ...bs.setHeight(88),
    ...bs.setMarginTop(32),
    ...bs.setBorderRadius(44),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.background_green_common,
  },
  confirmText: { ...f.h3, color: 'white' },
  skip: { ...f.h1, ...bs.setMarginTop(24), color: '#999999' },
});
