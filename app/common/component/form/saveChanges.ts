import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { answerInTime } from '@/core/http/answerInTime';
import { isAnswer } from '@/core/http/isAnswer';
import { type Clash, mergeChanges, type RowKey } from '@/core/mergeChanges';
import { askOnPage } from '@/core/navigation/askOnPage';
import { watchPage } from '@/core/navigation/pageEntries';
import { takeLoginTicket } from '@/login/loginTicket';
import type { Send } from '../loading.screen/useSending';

export interface Changes<Stored> {
  /** The record as the form has it by now. What the form doesn't know, and what its user hasn't touched, is as it was loaded. */
  entered: Stored;
  rowKey?: RowKey;
  /** Says what somebody else has made of it meanwhile, such as "赊欠限额：500元". Nothing for what no user knows. */
  describe: (clash: Clash, stored: Stored) => string | undefined;
  send: Send;
  /** Whether the form is on show, for one that may have waited for something else since the press. */
  isOnShow?: () => boolean;
  /**
   * Sends the record. What goes through `bookOnce` is known there by `entered`: `record` may be another one next time.
   * Resolves with the answer: what was refused isn't stored, and won't be taken for the user's own.
   */
  save: (record: Stored) => Promise<ApiResult<unknown>>;
}

/**
 * Saves the record as it is stored by now, with what the user of the form has changed. Where somebody else has changed the
 * same thing he is asked.
 */
export type SaveChanges<Stored> = (changes: Changes<Stored>) => Promise<void>;

/**
 * For one form that has begun with `loaded`; `LoadedForm` gives its form one. `read` asks for the record once more. If it
 * doesn't come, all goes out as the form has it.
 */
export function createSaveChanges<Stored>(
  loaded: Stored,
  read: () => Promise<ApiResult<Maybe<Stored>>>,
): SaveChanges<Stored> {
  /** What has gone out from this form. It may be stored though no answer came. */
  const tried: Stored[] = [];

  return ({ entered, rowKey, describe, send, isOnShow, save }) => {
    const attempt = (known: Stored, wanted: Stored): Promise<void> =>
      send(async () => {
        const isSameLogin = takeLoginTicket();
        const isHere = isOnShow ?? watchPage();
        const reply = await answerInTime(read);
        // It would be saved in the name of whoever is logged in by now, maybe in another stall.
        if (!isSameLogin()) return;
        const stored = reply.code === 200 ? reply.data : undefined;
        const { record, clashes } = stored
          ? mergeChanges({ loaded: known, entered: wanted, stored, tried }, rowKey)
          : { record: wanted, clashes: [] };
        const others = new Set(stored && clashes.map((clash) => describe(clash, stored)));
        others.delete(undefined);
        if (stored && others.size > 0) {
          const news = `有人已改为：\n${[...others].join('\n')}`;
          askOnPage({
            isOnShow: isHere,
            undone: `您的修改还没有保存，${news}`,
            message: `您编辑时，${news}\n仍按您填写的保存吗？`,
            confirmTitle: '保存',
            // By then it may have been changed once more.
            pressConfirm: () => void attempt(stored, record),
          });
          return;
        }
        tried.push(entered);
        const answer = await save(record);
        if (answer.code !== 200 && isAnswer(answer)) tried.pop();
      });
    return attempt(loaded, entered);
  };
}
