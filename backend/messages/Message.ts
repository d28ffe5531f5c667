/** What a message is about. The app learns from the stall's configuration which code means what. */
export const messageCodes = {
  bind: 11,
  repay: 12,
  reserveOrder: 13,
  onlineRepay: 14,
  sign: 15,
  serviceRecord: 16,
  report: 17,
  /** The configuration has no entry for it, as for a kind that only later versions of the app know. */
  unknown: 99,
} as const;

/** An entry of the message centre, with the fields as the app reads them. */
export interface Message {
  id: number;
  msgType: number;
  readFlag: boolean;
  /** The buyer that it is about; missing for what the stall is told itself. */
  personId?: number;
  personName?: string;
  personPhone?: string;
  content: string;
  creatTime: number;
  /** The record that it leads to. */
  orderNo?: string;
  sourceUid?: string;
  messageId?: string;
}
