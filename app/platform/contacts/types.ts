/** A person of the phone's address book. What the person lacks is missing or null. */
export interface PhoneContact {
  familyName?: string | null;
  givenName?: string | null;
  displayName?: string | null;
  phoneNumbers?: { number?: string | null }[] | null;
}

/** The phone's address book. */
export interface PhoneContacts {
  /** Whether the app may read it already; asks nobody. */
  isAllowed: () => Promise<boolean>;
  /** Whether the app may read it in the end. The system shows its question where the answer isn't known yet. */
  ask: () => Promise<boolean>;
  /** Everybody in it; nothing at all if the app may not read it. */
  readAll: () => Promise<PhoneContact[] | undefined>;
}
