import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { quietly } from '@/core/http/tellOfFailure';
import { type Clash, mergeChanges, type RowKey } from '@/core/mergeChanges';

interface Changes<Values> {
  /** What the form began with, and what it holds by now. Both without what is worked out from other fields. */
  loaded: Values;
  entered: Values;
  /** Asks for the record once more, and reads it as the form did. */
  read: () => Promise<ApiResult<Maybe<Values>>>;
  rowKey?: RowKey;
  /** Says what somebody else has made of it meanwhile, such as "赊欠限额：500元". Nothing for what no user knows. */
  describe: (clash: Clash) => string | undefined;
  /** `send` of `useSending`. */
  send: (request: () => Promise<unknown>) => Promise<void>;
  save: (values: Values) => Promise<unknown>;
}

/**
 * Saves the record as it is stored by now, with what the user of the form has changed. Where somebody else has changed the
 * same thing he is asked. If the record doesn't come, all goes out as the form has it.
 */
export const saveChanges = <Values>(changes: Changes<Values>): Promise<void> => {
  const { loaded, entered, read, rowKey, describe, send, save } = changes;
  return send(async () => {
    const reply = await quietly(read);
    if (reply.code !== 200 || !reply.data) return save(entered);
    const { record, clashes } = mergeChanges({ loaded, entered, stored: reply.data }, rowKey);
    const others = new Set(clashes.map(describe).filter((text) => text !== undefined));
    if (others.size === 0) return save(record);
    return Modal.showConfirmModal({
      message: `您编辑时，有人已改为：\n${[...others].join('\n')}\n仍按您填写的保存吗？`,
      pressConfirm: () => void send(() => save(record)),
    });
  });
};
