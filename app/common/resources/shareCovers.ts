// Written by `npm run pictures` from scripts/pictures: change it there.
import type { ImageSourcePropType } from 'react-native';

const pictures = {
  shareSale: require('./img/share/share_batch_sales.png'),
  shareSettle: require('./img/share/share_batch_statements.png'),
  shareSupplier: require('./img/share/share_supplier_image.png'),
};

/** Covers of the pages that are shared into chats. */
export const shareCovers: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> = pictures;
