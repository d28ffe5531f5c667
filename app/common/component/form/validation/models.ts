import type { KeyboardTypeOptions } from 'react-native';

/** What a check found. */
export interface FormValidateModel {
  isValid: boolean;
  /** Shown under the field. */
  message: string;
  /** The value that was tested. */
  value: unknown;
  /** Set for faults that are worth a message while the user still types. */
  specialMessage: string;
}

/** How the input of a field behaves. Heights are in design units. */
export interface FormValidateCheckModel {
  keyboardType: KeyboardTypeOptions;
  /** Checks in full on every change. */
  isRealTime: boolean;
  /** Looks for the faults that show while typing on every change. */
  isCheckSpecialRealTime: boolean;
  maxLength: number;
  /** Makes what was typed or pasted the field's text; `before` is what it held. */
  read: (text: string, before: string) => string;
  height: number;
  /** Shows how much of `maxLength` is used. */
  lengthTip: boolean;
  maxValue: number;
  /** Height of a field that spans the screen. */
  fullHeight: number;
}

export const InitialFormValidateModel: Readonly<FormValidateModel> = {
  isValid: true,
  message: '',
  value: '',
  specialMessage: '',
};

export const InitialFormValidateCheckModel: Readonly<FormValidateCheckModel> = {
  keyboardType: 'default',
  isRealTime: false,
  isCheckSpecialRealTime: true,
  maxLength: 10000,
  read: (text) => text,
  height: 88,
  lengthTip: false,
  maxValue: 99999999,
  fullHeight: 100,
};
