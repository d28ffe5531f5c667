/*
 * Draws one key of the board at the place worked out for it and shades it while a finger holds it.
 * Which keys are held is known to the KeyPresses object that the board's keys share; a key
 * subscribes to it and reads back just its own yes or no. Finger handling isn't done here: the
 * key's own tap handler goes straight to `press`, without `down` and `up`.
 */
import { memo, useMemo, useSyncExternalStore } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { keyTap } from './boardTouches';
import type { KeyPresses } from './KeyPresses';
import { keyboardMetrics } from './keyLists';
import type { KeyPlace } from './keyPlaces';
import { type KeyItem, KeyType } from './types';

interface KeyProps {
  /**
   * Compared by identity by memo: a new object draws the key again, though the pictures are kept
   * as long as the key and its numbers are the same.
   */
  place: KeyPlace;
  presses: KeyPresses;
}

/** One key. It draws itself anew when a finger comes or goes, the rest of the board doesn't. */
export const Key = memo(function Key({ place, presses }: KeyProps) {
  const { key, left, top, height, isCommand } = place;
  // The snapshot is a boolean, so React skips the keys whose answer stays the same. `subscribe` is
  // a fixed property of the object; a function made during drawing would subscribe anew each time.
  const isHeld = useSyncExternalStore(presses.subscribe, () => presses.isHeld(key));
  // A disabled key can be held too, but it doesn't show it.
  const isPressed = isHeld && key.enable;
  // A press changes the label and the shade; the pictures stay.
  const { style, face, shade } = useMemo(
    () => ({
      style: [styles.key, { left, top, height }],
      face: (
        <>
          <View style={styles.ground} />
          <Image
            source={key.enable ? key.keyDefaultBgValue : (key.keyDisenableValue ?? key.keyDefaultBgValue)}
            resizeMode="stretch"
            style={isCommand && key.enable ? styles.inset : styles.fill}
          />
        </>
      ),
      shade: <Image source={key.keyPressBgValue} resizeMode="stretch" style={styles.fill} />,
    }),
    [key, left, top, height, isCommand],
  );

  // `press` looks the key up by type and value among the current places, so a tap on a key that
  // has since been exchanged does nothing.
  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={key.keyValue}
      aria-disabled={!key.enable}
      style={style}
      {...keyTap(() => presses.press(key))}
    >
      {face}
      {/* Always there, so that it needn't be loaded first. */}
      <View style={[styles.fill, !isPressed && styles.hidden]}>{shade}</View>
      {!hasSign(key) && (
        <Text style={[styles.label, labelSize(key.keyType), (isPressed || !key.enable) && styles.faint]}>
          {labelOf(key)}
        </Text>
      )}
    </View>
  );
});

/** The pictures of these keys say it all. */
const hasSign = ({ keyType }: KeyItem): boolean =>
  keyType === KeyType.DEFAULT_DOT || keyType === KeyType.DEFAULT_BACK;

/**
 * Up to three characters stay on one line; longer labels break after the second, so "ABCD" becomes
 * "AB" above "CD". The credit key gets no break and has the smallest letters instead.
 */
function labelOf({ keyType, keyValue }: KeyItem): string {
  if (keyValue.length <= 3 || keyType === KeyType.DEFAULT_CREDIT) return keyValue;
  return `${keyValue.slice(0, 2)}\n${keyValue.slice(2)}`;
}

function labelSize(keyType: KeyType) {
  switch (keyType) {
    case KeyType.DEFAULT_SURE:
    case KeyType.DEFAULT_CASH:
    case KeyType.DEFAULT_NEXT:
    case KeyType.DEFAULT_ACCUMULATION:
      return styles.command;
    case KeyType.DEFAULT_CLEAN:
      return styles.clean;
    case KeyType.DEFAULT_CREDIT:
      return styles.credit;
    // The two operator signs are set larger than the digits: 80 and 72 against 60.
    case KeyType.DEFAULT_ADD:
      return styles.add;
    case KeyType.DEFAULT_MULTIPLY:
      return styles.multiply;
    default:
      return styles.digit;
  }
}

const styles = StyleSheet.create({
  key: {
    position: 'absolute',
    width: keyboardMetrics.itemWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Under the picture: white letters can be read before it has come, or without the network.
  ground: { position: 'absolute', inset: 8, borderRadius: 8, backgroundColor: '#39455B' },
  fill: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  inset: { position: 'absolute', left: 4, right: 4, top: 2.5, bottom: 2.5, width: 'auto', height: 'auto' },
  hidden: { opacity: 0 },
  label: { fontWeight: 'bold', textAlign: 'center', color: color.text_white, ...bs.setMarginBottom(10) },
  faint: { color: '#FFFFFFB2' },
  digit: bs.setFont(60),
  command: bs.setFont(40),
  clean: bs.setFont(50),
  credit: bs.setFont(32),
  add: bs.setFont(80),
  multiply: bs.setFont(72),
});
