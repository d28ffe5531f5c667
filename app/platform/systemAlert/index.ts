/*
 * Shows the system's dialog, with the platform's default button when there is no announcement.
 */
import { Alert } from 'react-native';
import type { SystemAlert } from './types';

export const systemAlert: SystemAlert = (text, announcement) => {
  if (!announcement) return Alert.alert(text);
  const { title, button, onPress } = announcement;
  Alert.alert(title, text, [{ text: button, onPress }]);
};
