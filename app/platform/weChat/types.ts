/** 2 is a chat, 3 the moments. */
export type ShareScene = 2 | 3;

export const ShareResult = {
  shared: 200,
  notInstalled: 2008,
} as const;

/** Gets a `ShareResult` or another code, which tells nothing more than that nothing was shared. */
export type ShareAnswer = (code: number, message?: string) => void;

/** A card in a chat that opens a page of one of the stall's own mini programs. */
export interface MiniProgramCard {
  title: string;
  description: string;
  /** Address of a small picture. */
  thumbnail: string;
  page: string;
  /** From "?" on. */
  query: string;
  /** What the share is about, for the share module itself. */
  extra: object;
}

export interface SharedLink {
  title: string;
  description: string;
  thumbnail: string;
  address: string;
  scene: ShareScene;
}

/** A card of any mini program, named by its account id. */
export interface ForeignCard {
  originId: string;
  title: string;
  page: string;
}

type Share<Shared> = (shared: Shared, answer: ShareAnswer) => void;

/** Hands things to WeChat. Every share returns at once; only its answer tells how it went. */
export interface UMShare {
  /** Browsers share the card's picture, a file or an address that holds it. */
  shareMiniProgram: Share<MiniProgramCard & { extra: { imagePath?: string } }>;
  shareSupplierMiniProgram: Share<MiniProgramCard>;
  shareBatchSales: Share<MiniProgramCard>;
  shareBatchStatements: Share<MiniProgramCard>;
  share: Share<SharedLink>;
  shareWxMiniProgram: Share<ForeignCard>;
  /** The image is Base64 text. */
  shareWxMiniProgramWithImg: Share<ForeignCard & { image: string }>;
  /** The image is Base64 text. */
  wxShareImage: Share<{ image: string; scene: ShareScene }>;
}

export interface Wechat {
  /** A chat with customer service in WeCom. */
  openCustomerService(corporationId: string, address: string): void;
  openMiniProgram(originId: string, page: string): void;
}
