import type { ApiResult } from '../http/ApiResult';
import type { Maybe } from './types';

/** A record in which these fields hold numbers or nothing. */
export type WithNumbers<Row, Field extends keyof Row> = Omit<Row, Field> & {
  [Key in Field]: Exclude<Row[Key], string | null>;
};

/**
 * Replies hold codes and ids as texts now and then, which then equal nothing. Whoever takes a record in has the fields
 * that are compared made numbers, in place; null and an empty text become none.
 */
export function asNumbers<Row extends object, Field extends keyof Row>(
  record: Row,
  fields: readonly Field[],
): WithNumbers<Row, Field> {
  const values: Partial<Record<PropertyKey, unknown>> = record;
  // Thousands of goods wait for this loop. With `of` it takes five times as long while its code is new to the device.
  for (let index = 0; index < fields.length; index += 1) {
    const field = fields[index] as Field;
    const value: unknown = values[field];
    if (value === null || typeof value === 'string') {
      values[field] = value?.trim() ? Number(value) : undefined;
    }
  }
  return record as WithNumbers<Row, Field>;
}

/** The same for the rows of an answer. */
export const withNumbers = <Row extends object, Field extends keyof Row>(
  answer: ApiResult<Maybe<Row[]>>,
  fields: readonly Field[],
): ApiResult<WithNumbers<Row, Field>[]> =>
  answer.code === 200
    ? { ...answer, data: (answer.data ?? []).map((row) => asNumbers(row, fields)) }
    : answer;
