export interface ShopBooks {
  /** Where the photo of the online shop lies. */
  shopPhoto?: string;
}

export const createShopBooks = (): ShopBooks => ({});
