import { TextInput } from 'react-native';

/** The text field that somebody types into, if any. */
export const focusedField = (): unknown => TextInput.State.currentlyFocusedInput();
