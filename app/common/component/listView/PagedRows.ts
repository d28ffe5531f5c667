import type { ApiFailure } from '@/core/http/ApiResult';
import { quietly } from '@/core/http/tellOfFailure';
import type { PageLoad } from '@/core/navigation/OpenPage';
import { removeRepeats } from './removeRepeats';

/** Says why a page didn't come; nothing says that it did. */
export type Refuse = (refusal: ApiFailure | undefined) => void;

/**
 * Gives the rows of a page, counted from 1. Nothing counts as no rows. The first one may be asked for with so many rows as
 * several pages have.
 */
export type LoadPage<Row> = (
  page: number,
  refuse: Refuse,
  pageSize: number,
) => Promise<readonly Row[] | null | undefined> | undefined;

export interface PagingOptions<Row> {
  netWork?: LoadPage<Row>;
  canPage: boolean;
  /** How many rows a full page has. */
  pageSize: number;
  removeRepeatField?: string;
}

/**
 * "idle": nothing was asked for yet; "first": the first rows are on their way; "open": more rows may follow;
 * "closed": everything is there.
 */
export type PagingStage = 'idle' | 'first' | 'open' | 'closed';

export interface PagedView<Row> {
  rows: readonly Row[];
  stage: PagingStage;
  refreshing: boolean;
  /** The page that was asked for last, if it didn't come, and why. The rows that were there stay. */
  missing?: { page: number; refusal: ApiFailure };
  /** Counts the times that the owner has handed rows in; it may have changed them in place. */
  edition: number;
}

/** The rows of a paged list and the one fetch that may run at a time. */
export class PagedRows<Row> {
  data: Row[] = [];
  private view: PagedView<Row>;
  /** True while no fetch runs. */
  isCanNetWork = true;
  private page = 0;
  /** So many pages are to be loaded again as soon as the running fetch is over. */
  private toReload = 0;
  /** The network came back while a fetch was running: it may have gone out over the lost one. */
  private isNetworkNew = false;
  /** How many rows in a row were there before, over the pages that brought none but such. */
  private repeats = 0;
  private listener?: () => void;

  constructor(
    public options: PagingOptions<Row>,
    stage: 'idle' | 'first',
    private readonly onPage: Pick<PageLoad, 'begin' | 'end'>,
  ) {
    this.view = { rows: [], stage, refreshing: false, edition: 0 };
  }

  readonly getView = (): PagedView<Row> => this.view;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listener = listener;
    return () => {
      this.listener = undefined;
    };
  };

  private show(change: Partial<PagedView<Row>>): void {
    this.view = { ...this.view, ...change };
    this.listener?.();
  }

  loadFirst(): void {
    this.fetch(1);
  }

  /** The end is in sight; `hasScrolled` when the user has just brought it there. */
  loadNext(hasScrolled: boolean): void {
    const { stage, missing } = this.view;
    if (stage === 'open' && (hasScrolled || !missing)) this.fetch(this.page + 1);
  }

  /** Asks again for what didn't come, if there is anything. */
  readonly retry = (): void => {
    const { stage, missing } = this.view;
    if (!missing) return;
    const isFirst = missing.page === 1;
    this.show({ missing: undefined, refreshing: isFirst && stage !== 'first' });
    this.fetch(missing.page, isFirst ? this.page : 1);
  };

  /** The network is back. */
  reconnect(): void {
    if (this.isCanNetWork) this.retry();
    else this.isNetworkNew = true;
  }

  /** The user has pulled the list down. While a fetch runs the list only waits for it. */
  pull(): void {
    this.show({ refreshing: true });
    this.fetch(1);
  }

  refresh(): void {
    this.data = [];
    // A page that is under way was asked for before whatever the refresh is to show.
    if (!this.isCanNetWork) this.toReload = 1;
    this.pull();
  }

  /** Loads as many rows again as are there, by one request: nobody loses his place. */
  reload(): void {
    if (this.isCanNetWork) this.fetch(1, this.page);
    else this.toReload = Math.max(this.page, 1);
  }

  setPage(page: number): void {
    this.page = page;
  }

  updateDataSource(rows: readonly Row[]): void {
    this.data = [...rows];
    const { stage, edition } = this.view;
    this.show({ rows: this.data, edition: edition + 1, stage: stage === 'idle' ? 'open' : stage });
  }

  endFetch(): void {
    this.show({ refreshing: false });
  }

  /** Takes rows that were loaded elsewhere as the pages up to `page`. */
  preload(page: number, rows: readonly Row[]): void {
    this.page = page;
    this.updateDataSource(rows);
  }

  /** Asks for a page, or for so many from there on as if they were one. */
  private async fetch(page: number, count = 1): Promise<void> {
    if (!this.isCanNetWork) return;
    const pages = Math.max(count, 1);
    this.isCanNetWork = false;
    this.isNetworkNew = false;
    if (page === 1) this.onPage.begin();
    let refusal: ApiFailure | undefined;
    const refuse: Refuse = (reason) => {
      refusal ??= reason;
    };
    try {
      const rows = await this.load(page, refuse, pages * this.options.pageSize);
      if (this.toReload === 0) this.arrive(page, pages, rows, refusal);
    } catch {
      // The rows on show stay as they are; only the waiting ends.
      this.show({ refreshing: false, stage: this.view.stage === 'first' ? 'closed' : this.view.stage });
    } finally {
      this.isCanNetWork = true;
    }
    const { toReload } = this;
    this.toReload = 0;
    if (toReload > 0) await this.fetch(1, toReload);
    else if (this.isNetworkNew) this.retry();
  }

  private async load(page: number, refuse: Refuse, rowCount: number): Promise<readonly Row[]> {
    try {
      const rows = await quietly(() => this.options.netWork?.(page, refuse, rowCount));
      return Array.isArray(rows) ? rows : [];
    } catch {
      // A loader that has broken down gives an empty page.
      return [];
    }
  }

  private arrive(first: number, pages: number, loaded: readonly Row[], refusal?: ApiFailure): void {
    if (first === 1) this.onPage.end(refusal !== undefined && this.view.rows.length > 0);
    if (refusal) {
      // `refresh` has forgotten the rows that are still on show.
      this.data = [...this.view.rows];
      this.show({ refreshing: false, missing: { page: first, refusal } });
      return;
    }
    const { canPage, removeRepeatField, pageSize } = this.options;
    const before = first === 1 ? [] : this.data;
    const rows = removeRepeatField ? removeRepeats(before, loaded, removeRepeatField) : loaded;
    this.data = [...before, ...rows];
    const full = Math.min(Math.ceil(loaded.length / pageSize), pages);
    if (first === 1 || full > 0) this.page = first + Math.max(full, 1) - 1;
    // Records that are new since page 1 have pushed older ones on to later pages. Once more came again than there are,
    // the backend sends the same page for ever.
    this.repeats = rows.length > 0 ? 0 : this.repeats + loaded.length;
    // A backend may have a limit for what it sends at once.
    const isFull = loaded.length >= pages * pageSize || (full > 0 && loaded.length % pageSize === 0);
    this.show({
      rows: this.data,
      stage: canPage && isFull && this.repeats <= before.length ? 'open' : 'closed',
      refreshing: false,
      missing: undefined,
    });
  }
}
