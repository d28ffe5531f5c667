import type { ReactNode } from 'react';
import { type GestureResponderEvent, Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import { browserStyle } from '@/common/style/browserStyle';

export interface HoldAreaProps {
  label: string;
  style?: StyleProp<ViewStyle>;
  onDown: () => void;
  /** Where the finger is on the screen. */
  onMove?: (x: number, y: number) => void;
  onUp: () => void;
  /** The system has taken the touch away. */
  onLost?: () => void;
  children?: ReactNode;
}

// A browser would take a long touch for the wish to select, to scroll or to open a menu.
const holdStyle = browserStyle({ touchAction: 'none', userSelect: 'none' });
const noMenu =
  Platform.OS === 'web'
    ? { onContextMenu: (event: { preventDefault(): void }) => event.preventDefault() }
    : null;

const takeTouch = () => true;
const keepTouch = () => false;

/** A button that works for as long as it is held. */
export function HoldArea({ label, style, onDown, onMove, onUp, onLost, children }: HoldAreaProps) {
  return (
    <View
      {...noMenu}
      accessible
      accessibilityRole="button"
      accessibilityLabel={label}
      style={[holdStyle, style]}
      onStartShouldSetResponder={takeTouch}
      onResponderTerminationRequest={keepTouch}
      onResponderGrant={onDown}
      onResponderMove={({ nativeEvent }: GestureResponderEvent) =>
        onMove?.(nativeEvent.pageX, nativeEvent.pageY)
      }
      onResponderRelease={onUp}
      onResponderTerminate={onLost}
    >
      {/* Else the picture itself would be what the finger holds. */}
      <View pointerEvents="none">{children}</View>
    </View>
  );
}
