/*
 * Passes the address to the system; a rejected `openURL` reaches the caller.
 */
import { Linking } from 'react-native';
import type { OpenLink } from './types';

export const openLink: OpenLink = async (address) => {
  await Linking.openURL(address);
};
