import { getStringAsync } from 'expo-clipboard';
import type { ClipboardDoor } from './types';

export const clipboard: ClipboardDoor = { getText: () => getStringAsync() };
