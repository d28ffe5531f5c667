import type { ApiFailure } from '@/core/http/ApiResult';
import { quietly } from '@/core/http/tellOfFailure';
import type { PageLoad } from '@/core/navigation/OpenPage';
import { removeRepeats } from './removeRepeats';

/** Says why a page didn't come; nothing says that it did. */
export type Refuse = (refusal: ApiFailure | undefined) => void;

/** Gives the rows of a page, counted from 1. Nothing counts as no rows. */
export type LoadPage<Row> = (
  page: number,
  refuse: Refuse,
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
  /** The last page that is to be loaded again as soon as the running fetch is over. */
  private reloadTo?: number;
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

  /** Asks again for the page that didn't come, if there is one. */
  readonly retry = (): void => {
    const { stage, missing } = this.view;
    if (!missing) return;
    this.show({ missing: undefined, refreshing: missing.page === 1 && stage !== 'first' });
    this.fetch(missing.page);
  };

  /** The network is back. */
  reconnect(): void {
    const { rows, missing } = this.view;
    if (!this.isCanNetWork) this.isNetworkNew = true;
    // Nobody loses the rows that he is reading.
    else if (missing?.page !== 1 || rows.length === 0) this.retry();
  }

  /** The user has pulled the list down. While a fetch runs the list only waits for it. */
  pull(): void {
    this.show({ refreshing: true });
    this.fetch(1);
  }

  refresh(): void {
    this.data = [];
    // A page that is under way was asked for before whatever the refresh is to show.
    if (!this.isCanNetWork) this.reloadTo = 1;
    this.pull();
  }

  /** Loads as many pages again as are there and then exchanges them at once: nobody loses his place. */
  reload(): void {
    const last = Math.max(this.page, 1);
    if (this.isCanNetWork) this.fetch(1, last);
    else this.reloadTo = last;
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

  private async fetch(page: number, last = page): Promise<void> {
    if (!this.isCanNetWork) return;
    this.isCanNetWork = false;
    this.isNetworkNew = false;
    if (page === 1) this.onPage.begin();
    let refusal: ApiFailure | undefined;
    const refuse: Refuse = (reason) => {
      refusal ??= reason;
    };
    try {
      const pages = Array.from({ length: last - page + 1 }, (_, index) => this.load(page + index, refuse));
      const loaded = await Promise.all(pages);
      if (this.reloadTo === undefined) this.arrive(page, loaded, refusal);
    } catch {
      // The rows on show stay as they are; only the waiting ends.
      this.show({ refreshing: false, stage: this.view.stage === 'first' ? 'closed' : this.view.stage });
    } finally {
      this.isCanNetWork = true;
    }
    const { reloadTo } = this;
    this.reloadTo = undefined;
    if (reloadTo !== undefined) await this.fetch(1, reloadTo);
    else if (this.isNetworkNew) this.retry();
  }

  private async load(page: number, refuse: Refuse): Promise<readonly Row[]> {
    const { netWork, canPage } = this.options;
    if (!canPage && page > 1) return [];
    try {
      const rows = await quietly(() => netWork?.(page, refuse));
      return Array.isArray(rows) ? rows : [];
    } catch {
      // A loader that has broken down gives an empty page.
      return [];
    }
  }

  private arrive(first: number, pages: readonly (readonly Row[])[], refusal?: ApiFailure): void {
    if (first === 1) this.onPage.end(refusal !== undefined && this.view.rows.length > 0);
    if (refusal) {
      // `refresh` has forgotten the rows that are still on show.
      this.data = [...this.view.rows];
      this.show({ refreshing: false, missing: { page: first, refusal } });
      return;
    }
    if (first === 1) this.data = [];
    const isLast = pages.findIndex((loaded, index) => !this.add(first + index, loaded)) !== -1;
    this.show({
      rows: this.data,
      stage: isLast ? 'closed' : 'open',
      refreshing: false,
      missing: undefined,
    });
  }

  /** Puts a page behind the rows before it; false when no more can follow. */
  private add(page: number, loaded: readonly Row[]): boolean {
    const { removeRepeatField, pageSize } = this.options;
    const before = this.data;
    const rows = removeRepeatField ? removeRepeats(before, loaded, removeRepeatField) : loaded;
    this.data = [...before, ...rows];
    if (page === 1 || loaded.length > 0) this.page = page;
    // Records that are new since page 1 have pushed older ones on to later pages. Once more came again than there are,
    // the backend sends the same page for ever.
    this.repeats = rows.length > 0 ? 0 : this.repeats + loaded.length;
    return loaded.length >= pageSize && this.repeats <= before.length;
  }
}
