import { Platform, View, type ViewProps } from 'react-native';

const takeTouch = () => true;

// In a browser a press area listens to clicks, which climb on from a view that has taken the touch.
const stopClick =
  Platform.OS === 'web' ? { onClick: (event: { stopPropagation(): void }) => event.stopPropagation() } : null;

/**
 * A plain view that keeps touches on it from the press areas around it and from the screen below it. Controls
 * inside work as usual.
 */
export function PressBarrier(props: ViewProps) {
  // Phones leave out views that draw nothing; this one must be there to be touched.
  return <View collapsable={false} {...props} {...stopClick} onStartShouldSetResponder={takeTouch} />;
}
