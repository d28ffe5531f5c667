/** A stall that nobody has named yet carries the phone number of its owner. */
export const getHomeTitle = (stallName = '', phone = ''): string =>
  stallName.trim() === '' || stallName === phone ? '我的商行' : stallName;
