import { UserInfoManager } from '@/login/UserInfoManager';

/** Behind the title of today's figures; nothing where the stall's day begins at midnight. */
export function getHoursNote(): string {
  const hour = UserInfoManager.getInstance().getBusinessHours();
  return hour ? `(统计时间今日${hour}:00 到 次日${hour}:00)` : '';
}
