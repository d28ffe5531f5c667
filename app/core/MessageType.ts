/** Kinds of a message in the message centre. Push messages have kinds of their own. */
export const MessageType = {
  repaySuccess: 0,
  bindBuyer: 1,
  reserveOrder: 2,
  onlineRepay: 3,
  signCredit: 4,
  exportData: 5,
  serviceRecord: 6,
} as const;
