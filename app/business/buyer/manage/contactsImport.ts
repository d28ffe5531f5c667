import { type CallerProps, navigatorTool } from '../../../core/navigation/navigatorTool';
import { appActionTypes } from '../../../login/appActionTypes';
import { notes } from '../../../platform/notes';

const { STORAGE_KEY_CONTACT } = appActionTypes;

/** The way from the buyers to the phone's contacts. */
export const contactsImport = {
  /** On this device, by whomever. */
  wasStarted: (): boolean => notes.getText(STORAGE_KEY_CONTACT) === '1',

  start(props: CallerProps): void {
    notes.setText(STORAGE_KEY_CONTACT, '1');
    navigatorTool.setProps(props).push('BuyerImport');
  },
};
