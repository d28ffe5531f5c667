import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';
import { Easing } from 'react-native';
import { routerConfig } from '../context/routerConfig';

const move = {
  animation: 'timing',
  config: { duration: 250, easing: Easing.out(Easing.cubic) },
} as const;
const transitionSpec = { open: move, close: move };

/** The styles by the names that callers use. */
const styles: Record<string, StackNavigationOptions> = {
  forHorizontal: { animation: 'slide_from_right', gestureDirection: 'horizontal', transitionSpec },
  forVertical: {
    animation: 'slide_from_bottom',
    cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
    gestureDirection: 'vertical',
    transitionSpec,
  },
  forInitial: { animation: 'fade', gestureDirection: 'vertical', transitionSpec },
  forNoAnimation: { animation: 'none' },
};

const byToolkit: StackNavigationOptions = { animation: 'default' };

/** How pages move whose change nobody chose, such as those of the login stack. */
export const defaultTransition: StackNavigationOptions = styles.forHorizontal;

const styleNamed = (name: string) => (Object.hasOwn(styles, name) ? styles[name] : byToolkit);

let timer: ReturnType<typeof setTimeout> | undefined;

/** A flag is good for one change; it outlives the change a little, as one change may ask more than once. */
function clearSoon(clear: () => void): void {
  timer = setTimeout(() => {
    clear();
    clearTimeout(timer);
  }, 400);
}

/**
 * Chooses how the stack changes. `params` are those of the page that becomes visible: the new one on a push, the
 * uncovered one on a pop. The navigation tool has just set the two flags.
 */
export function chooseTransition(params: { transitionType?: unknown } = {}): StackNavigationOptions {
  const { navMode, navNoAnimation } = routerConfig;
  if (navMode) {
    clearSoon(() => {
      routerConfig.navMode = false;
    });
    const { transitionType } = params;
    if (typeof transitionType === 'string' && transitionType) return styleNamed(transitionType);
    return typeof navMode === 'string' ? styleNamed(navMode) : styles.forVertical;
  }
  if (navNoAnimation) {
    clearSoon(() => {
      routerConfig.navNoAnimation = false;
    });
    return styles.forNoAnimation;
  }
  return styles.forHorizontal;
}
