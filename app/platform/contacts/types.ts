/** A person of the phone's address book. What the person lacks is missing or null. */
export interface PhoneContact {
  familyName?: string | null;
  givenName?: string | null;
  displayName?: string | null;
  phoneNumbers?: { number?: string | null }[] | null;
}
