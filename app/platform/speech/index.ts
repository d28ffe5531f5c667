import * as Speech from 'expo-speech';
import { Platform } from 'react-native';
import type { Speak } from './types';

// The engine of iOS speaks at 0.5 by default; the library takes the rate as a multiple of that.
const iosRate = 0.58 / 0.5;

export const speak: Speak = (text) => {
  try {
    Speech.speak(text, Platform.OS === 'ios' ? { rate: iosRate } : {});
  } catch (error) {
    console.warn('The text was not spoken', error);
  }
};
