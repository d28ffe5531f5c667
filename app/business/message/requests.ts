import type { Id, Maybe } from '@/core/api/types';
import { httpRequest } from '@/core/http/httpRequest';
import type { Operand } from '@/core/num';

/** A message of the backend. Its time has lost an "e" on the way. */
export interface MessageRecord {
  id: Id;
  /** What it is about: the stall's configuration tells which code means what. */
  msgType?: Maybe<Id>;
  readFlag?: Maybe<boolean>;
  /** The buyer that it is about. */
  personId?: Maybe<Id>;
  personName?: Maybe<string>;
  personPhone?: Maybe<string>;
  content?: Maybe<string>;
  creatTime?: Maybe<Id>;
  /** The record that it leads to: a repayment, a shop order, a signature or a service record. */
  orderNo?: Maybe<Id>;
  /** Of service records. */
  sourceUid?: Maybe<Id>;
  /** Of exported figures. */
  messageId?: Maybe<Id>;
}

/** The latest announcement to all stalls; without an `id` there is none. */
export interface NoticeRecord {
  id?: Maybe<Id>;
  title?: Maybe<string>;
  createTime?: Maybe<Id>;
}

export const requestMessageList = (pageNo: number, pageSize: number) =>
  httpRequest.postWithoutChange<Maybe<{ pageList?: Maybe<MessageRecord[]> }>>('vrnMessage/v408/list', {
    pageNo,
    pageSize,
  });

export const requestReadSingleMessageWithID = (id: Id) =>
  httpRequest.postWithoutChange('vrnMessage/readOne', { id }, true);

export const requestReadAllMessageRequest = (token: string) =>
  httpRequest.postWithoutChange('vrnMessage/readAll', {}, false, { tokenCheck: token });

export const requestUnReadMessageCount = () => httpRequest.sassGet<Operand>('index/unReadCount');

export const getSysNoticeFirst = () =>
  httpRequest.sassGetWithHideError<Maybe<NoticeRecord>>('sysNotice/first');
