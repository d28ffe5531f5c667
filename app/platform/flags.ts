import { Dimensions, Platform } from 'react-native';

/** Read once while this loads: the layout doesn't follow a turned or resized window. */
const { width, height } = Dimensions.get('window');

export const isPad = height / width <= 1.6;

export const isiOS = Platform.OS === 'ios';

/** The browser counts as Android. */
export const isAndroid = !isiOS;
