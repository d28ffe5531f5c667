/** Device events that tell of a push. */
export const messageEvents = {
  /** {type}: what it is about, a `PushedMessage`. */
  PUSH_MESSAGE: 'PUSH_MESSAGE',
  /** The message centre has something new. */
  ARRIVED: 'messageCenterNotificationArrived',
} as const;

export const PushedMessage = { repayment: 1, shopOrder: 2 } as const;
