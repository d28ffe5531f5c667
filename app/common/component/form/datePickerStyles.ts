import { StyleSheet } from 'react-native';

/** Looks that screens share with the date picker. */
export const datePickerStyles = StyleSheet.create({ disabled: { backgroundColor: '#eee' } });
