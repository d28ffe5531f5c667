import { isiOS } from '@/platform/flags';
import type { PushRecord } from '@/platform/push';

export const MessageType = {
  UserStatusMessage: 0,
  Normal: 1,
} as const;

type PushFields = Record<string, unknown>;

/** A push in the form that its handlers read. */
export interface PushMessage<Content = PushFields> {
  type: (typeof MessageType)[keyof typeof MessageType];
  time: string;
  contentModel: Content;
}

/** Anything but the JSON of a record or a list counts as an empty record. */
export function parsePushText(text: unknown): PushFields {
  try {
    const parsed: unknown = JSON.parse(String(text));
    return typeof parsed === 'object' && parsed !== null ? (parsed as PushFields) : {};
  } catch {
    return {};
  }
}

/** Of a notification. What the backend added to it is in `extras`: Android has it as text, iOS beside the rest. */
export const createUserMessageModel = (
  notification: PushRecord,
): PushMessage<PushFields & { extras: PushFields }> => ({
  type: MessageType.Normal,
  time: '',
  contentModel: { ...notification, extras: isiOS ? notification : parsePushText(notification.extra) },
});

export const createTagMessageModel = <Content>(record: Content): PushMessage<Content> => ({
  type: MessageType.UserStatusMessage,
  time: '',
  contentModel: record,
});

/** Whether the message centre holds what the notification tells. */
export function isMessageCenterNote(notification: PushRecord): boolean {
  const { type } = createUserMessageModel(notification).contentModel.extras;
  return typeof type === 'string' && type.includes('messageCenter');
}
