import { badInput } from '../protocol';

/** The rows of one page. The app counts pages from 1. */
export function pageOf<Row>(
  rows: readonly Row[],
  { pageNo, pageSize }: { pageNo?: unknown; pageSize?: unknown },
): Row[] {
  const [page, size] = [Number(pageNo), Number(pageSize)];
  if (!(Number.isInteger(page) && Number.isInteger(size) && page >= 1 && size >= 1))
    throw badInput('页码不对');
  return rows.slice((page - 1) * size, page * size);
}
