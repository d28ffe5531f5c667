import type { AliyunPushModule } from './types';

// A browser gets no push messages from the service, so it has neither aliases nor a badge.
export const AliyunPush: AliyunPushModule = {
  syncIOSBadgeNumber: () => undefined,
  removeAlias: () => undefined,
};
