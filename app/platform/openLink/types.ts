/** Hands an address to the system: a page, a phone number or the page of another app. Rejects when nobody takes it. */
export type OpenLink = (address: string) => Promise<void>;
