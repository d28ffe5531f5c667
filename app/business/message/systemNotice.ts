import type { Id } from '@/core/api/types';
import { notes } from '@/platform/notes';
import { getSysNoticeFirst, type NoticeRecord } from './requests';

/** Ids of the notices that were read on this device, whoever was logged in, with commas between them. */
export const badgeKey = 'messageNoticeBadgeKey';

export interface SystemNotice extends NoticeRecord {
  id: Id;
  readFlag: boolean;
}

const readIds = (): string[] => (notes.getText(badgeKey) ?? '').split(',').filter(Boolean);

/** As it has been marked by now. */
export const withReadFlag = (notice: NoticeRecord & { id: Id }): SystemNotice => ({
  ...notice,
  readFlag: readIds().includes(String(notice.id)),
});

/** Nothing when there is none, or when nobody answers. */
export async function fetchSystemNotice(): Promise<SystemNotice | undefined> {
  const result = await getSysNoticeFirst();
  const notice = result.code === 200 ? result.data : undefined;
  const { id } = notice ?? {};
  return id ? withReadFlag({ ...notice, id }) : undefined;
}

export function markNoticeRead({ id }: SystemNotice): void {
  notes.setText(badgeKey, [...new Set([...readIds(), String(id)])].join(','));
}
