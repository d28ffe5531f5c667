/** The backend gives ids as numbers; screens that read them from routes or storage hold them as texts. */
export type Id = number | string;

/** Data that the backend leaves out, or sends as null, when there is none. */
export type Maybe<T> = T | null | undefined;

/** One page of a list. */
export interface Page<Row> {
  pageList: Row[];
  totalPage?: number;
  totalSize?: number;
}

/** Both ends of a period, in milliseconds; a period with only one end isn't sent at all. */
export const period = (startTime?: number | null, endTime?: number | null) =>
  startTime && endTime ? { startTime, endTime } : {};
