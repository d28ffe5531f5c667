/*
 * Lets the browser app answer push calls without a service: requests resolve at once with success,
 * and aliases are kept in local storage as one text with commas. A push comes in as a storage
 * event, which the browser fires in the other documents of the same origin but not in the one that
 * wrote, so the sender has to be another document, such as the page around the phone.
 */
import type { Push, PushAnswer, PushEvent, PushRecord } from './types';

export type { NotificationChannel, Push, PushAnswer, PushRecord } from './types';

// The page around the phone stands in for the service: it reads the aliases, and what it sends stands in this entry.
const SENT = 'push';
const ALIASES = 'pushAliases';

interface SentPush {
  event: PushEvent;
  record: PushRecord;
}

const done: PushAnswer = { isSuccess: true };
const answerDone = async () => done;

/**
 * Splitting an empty text gives one empty string; the filter drops it, so a missing entry reads as
 * no aliases.
 */
const readAliases = () => (localStorage.getItem(ALIASES) ?? '').split(',').filter(Boolean);

function keepAliases(aliases: Iterable<string>): Promise<PushAnswer> {
  localStorage.setItem(ALIASES, [...aliases].join(','));
  return answerDone();
}

export const AliyunPush: Push = {
  init: answerDone,
  getDeviceId: async () => 'browser',
  isNotificationEnabled: async () => true,
  listen(event, listener) {
    const hear = ({ key, newValue }: StorageEvent) => {
      // Removing the entry gives a null `newValue`. Writing the same text twice in a row changes
      // nothing, so the second one fires no event.
      if (key !== SENT || !newValue) return;
      const sent: SentPush = JSON.parse(newValue);
      if (sent.event === event) listener(sent.record);
    };
    window.addEventListener('storage', hear);
    return () => window.removeEventListener('storage', hear);
  },

  // The set keeps an alias that is added twice from being listed twice.
  addAlias: (alias) => keepAliases(new Set([...readAliases(), alias])),
  removeAlias: (alias) => keepAliases(readAliases().filter((known) => known !== alias)),
  listAlias: async () => ({ ...done, aliasList: readAliases().join(',') }),

  initThirdPush: answerDone,
  setLogLevel: answerDone,
  createAndroidChannel: answerDone,

  turnOnDebug: answerDone,
  showNotificationForeground: answerDone,
  setIOSBadgeNumber: answerDone,
  syncIOSBadgeNumber: answerDone,
  isIOSChannelOpened: async () => true,
  getApnsDeviceToken: async () => '',
};
