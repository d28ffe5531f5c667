import { withNumbers } from '@/core/api/asNumbers';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { httpRequest } from '@/core/http/httpRequest';
import { configManager } from '@/login/config/configManager';

/** A kind of fee, expense or income, from a dictionary that the stall keeps itself. */
export interface DictionaryItem {
  id: number;
  code?: Maybe<Id>;
  value: string;
  enable?: Maybe<boolean>;
}

/** Names a dictionary. */
export interface DictionaryQuery {
  dictTypeCode: 'agentPayDict' | 'accountsAct';
  /** Absent where the stall's configuration names none: it has no such items then. */
  attribute?: Id;
}

const kinds = {
  expense: { title: '支出', dictTypeCode: 'agentPayDict', key: 'financeOutComeCode' },
  income: { title: '收入', dictTypeCode: 'agentPayDict', key: 'financeInComeCode' },
  /** Lowers what the stall owes a supplier. */
  payableLess: { title: '费用', dictTypeCode: 'accountsAct', key: 'financeOutComeCode' },
  /** Raises it, as what he has paid in advance does. */
  payableMore: { title: '费用', dictTypeCode: 'accountsAct', key: 'financeInComeCode' },
} as const;

export type FeeKind = keyof typeof kinds;

export const feeKindTitle = (kind: FeeKind): string => kinds[kind].title;

export const dictionaryOf = (kind: FeeKind): DictionaryQuery => ({
  dictTypeCode: kinds[kind].dictTypeCode,
  attribute: configManager.customFreeConfigWithKey(kinds[kind].key).code,
});

export async function requestDictionaryList(
  query: DictionaryQuery & { enable?: boolean },
): Promise<ApiResult<DictionaryItem[]>> {
  if (query.attribute === undefined) return { code: 200, data: [] };
  const result = await httpRequest.sassParamGet<Maybe<DictionaryItem[]>>('dictionary/list', query);
  return withNumbers(result, ['id']);
}

export const requestAddDictionary = (params: DictionaryQuery & { value: string }) =>
  httpRequest.sassPost<unknown>('dictionary/add', params);

export const enableDictionary = (id: Id, enable: boolean) =>
  httpRequest.sassPut<unknown>(`dictionary/enable/${id}/${enable}`);

export const deleteDictionary = (id: Id, dictTypeCode: DictionaryQuery['dictTypeCode']) =>
  httpRequest.sassDelete<unknown>(`dictionary/delete/${id}/${dictTypeCode}`);
