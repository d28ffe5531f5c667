import { Alert } from 'react-native';

/** The system's own dialog with one text and one button. */
export const systemAlert = (text: string): void => Alert.alert(text);
