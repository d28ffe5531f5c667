/*
 * Keeps a short message for a sheet and draws it as a dark box. The hook holds the text and the
 * timer that empties it, while SheetMessage draws any text it is given and nothing for an empty
 * one.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { sz } from '@/common/style/sz';

const TOAST_TIME = 3000;

/** A message that goes by itself; a newer one takes its place. */
export function useSheetToast() {
  const [toast, setToast] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Reads the ref at unmounting, so it is the newest timer that gets cleared.
  useEffect(() => () => clearTimeout(timer.current), []);
  // The old timer has to go first. With a message at 0 and another at 2000 ms, it would wipe the
  // second at 3000; now that one stays until 5000. The empty dependency list keeps the function
  // the same at each drawing.
  const showToast = useCallback((text: string) => {
    clearTimeout(timer.current);
    setToast(text);
    timer.current = setTimeout(() => setToast(''), TOAST_TIME);
  }, []);
  return { toast, showToast };
}

/** A dark box over the sheet. */
export function SheetMessage({ text }: { text: string }) {
  if (!text) return null;
  // Touches pass through to the sheet below, so a message never blocks work.
  return (
    <View pointerEvents="none" style={styles.area}>
      <View accessible accessibilityRole="alert" accessibilityLiveRegion="polite" style={styles.box}>
        <Text style={styles.text}>{text}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: sz.screenHeight * 0.4,
    alignItems: 'center',
    ...bs.setPaddingHorizontal(80),
  },
  box: {
    ...bs.setBorderRadius(12),
    ...bs.setPaddingHorizontal(40),
    ...bs.setPaddingVertical(28),
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  text: { ...bs.setFont(32), lineHeight: bs.setHeight(48).height, color: '#ffffff', textAlign: 'center' },
});
