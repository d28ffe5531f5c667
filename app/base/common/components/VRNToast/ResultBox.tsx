/*
 * Draws a text, with an optional icon above it, in a box of fixed size over the whole window. It
 * keeps no state and no timer: `showBox` in Toast.tsx opens it as a layer and closes it when its
 * time is up.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { PressBarrier } from '@/common/component/press/PressBarrier';

/** A dark box in the middle of the window. While it shows, the screens below get no touches. */
export function ResultBox({ text, icon }: { text: string; icon?: ImageSourcePropType }) {
  // The barrier fills the window, so its style also centres the box.
  return (
    <PressBarrier style={styles.mask}>
      <View style={styles.box} accessible accessibilityLiveRegion="polite" accessibilityRole="alert">
        {icon && <Image source={icon} tintColor="#ffffff" style={styles.icon} />}
        <Text style={styles.text}>{text}</Text>
      </View>
    </PressBarrier>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 140,
    height: 120,
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
  },
  icon: { width: 50, height: 50 },
  text: { marginTop: 10, lineHeight: 20, color: '#ffffff', textAlign: 'center' },
});
