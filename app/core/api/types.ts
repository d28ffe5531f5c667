// The records of replies. Whoever calls an endpoint first writes its record into the API file beside the endpoint, and
// its type parameter goes: only endpoints that nobody calls still have one. Write down what the backend really
// sends. It leaves fields out or sends null, so they are `Maybe`; amounts and counts come as numbers or as texts, which
// is what an `Operand` of `num` is. Ids and codes that are compared become numbers where the record is taken in
// (`asNumbers`).

/** The backend gives ids as numbers; screens that read them from routes or storage hold them as texts. */
export type Id = number | string;

/** Data that the backend leaves out, or sends as null, when there is none. */
export type Maybe<T> = T | null | undefined;

/** One page of a list. */
export interface Page<Row> {
  pageList?: Maybe<Row[]>;
  totalPage?: number;
  totalSize?: number;
}

/** Both ends of a period, in milliseconds; a period with only one end isn't sent at all. */
export const period = (startTime?: number | null, endTime?: number | null) =>
  startTime && endTime ? { startTime, endTime } : {};
