import type { RouteName } from './routes';

/**
 * What pages are told with the mark that has them refresh. A screen enters its own beside itself, so that whoever marks
 * it is checked:
 *
 *     declare module '@/core/navigation/RefreshMarks' {
 *       interface RefreshMarks {
 *         OrderDetail: { orderNo?: Id };
 *       }
 *     }
 *
 * and names its route where it takes the mark: `<PageContainer<'OrderDetail'> refreshPage={(mark) => …}>`. The mark may
 * be missing, as every page can be marked without a word. A route that isn't listed is never told anything.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it
export interface RefreshMarks {}

/** What a page of that route may be told. */
export type MarkOf<Name extends RouteName> = [Name] extends [keyof RefreshMarks]
  ? RefreshMarks[Name] | undefined
  : undefined;
