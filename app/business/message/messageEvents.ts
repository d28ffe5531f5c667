/** Device events that tell of a push. */
export const messageEvents = {
  PUSH_MESSAGE: 'PUSH_MESSAGE',
  /** The message centre has something new. */
  ARRIVED: 'messageCenterNotificationArrived',
} as const;

export const PushedMessage = { repayment: 1, shopOrder: 2 } as const;

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** What the push is about: a `PushedMessage`, or nothing that the app knows. */
    [messageEvents.PUSH_MESSAGE]: { type: number };
    [messageEvents.ARRIVED]: undefined;
  }
}
