/** A phone's touch ends with the long press that it was. */
export const endHold = (): void => undefined;
