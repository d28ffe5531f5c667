import { Platform } from 'react-native';
import { nativeModule } from '../nativeModule';
import type { AliyunPushModule } from './types';

interface Answer {
  code: string;
  errorMsg?: string;
}

interface NativePush {
  successCode: string;
  syncBadgeNum(count: number): Promise<Answer>;
  listAlias(): Promise<Answer & { aliasList?: string }>;
  removeAlias(alias: string): Promise<Answer>;
}

const service = () => nativeModule<NativePush>('AliyunPush');

async function removeAllAliases(callback?: () => void): Promise<void> {
  const push = service();
  if (!push?.listAlias || !push.removeAlias) return;
  const { code, aliasList } = await push.listAlias();
  if (code !== push.successCode || !aliasList) return;
  const answers = await Promise.all(aliasList.split(',').map(push.removeAlias));
  if (answers.every((answer) => answer.code === push.successCode)) callback?.();
}

export const AliyunPush: AliyunPushModule = {
  syncIOSBadgeNumber(count) {
    if (Platform.OS !== 'ios') return;
    service()
      ?.syncBadgeNum?.(count)
      .catch((error) => console.warn('The badge count was not set', error));
  },
  removeAlias(callback) {
    removeAllAliases(callback).catch((error) => console.warn('The push aliases were not removed', error));
  },
};
