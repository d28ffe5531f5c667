// Written by `npm run pictures` from scripts/pictures: change it there.
import type { ImageSourcePropType } from 'react-native';

const pictures = {};

/** Covers of the pages that are shared into chats. */
export const shareCovers: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> = pictures;
