import { Linking } from 'react-native';
import type { OpenLink } from './types';

/** A browser doesn't tell whether an app takes a link, and would leave an empty tab. */
const isOpenable = (address: string) => /^(https?|tel):/i.test(address);

export const openLink: OpenLink = async (address) => {
  if (!isOpenable(address)) throw new Error('浏览器无法打开该链接');
  await Linking.openURL(address);
};
