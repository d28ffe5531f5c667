import type { html } from 'hono/html';
import type { Call, Endpoint, Right } from '../call';

/** What `html` of `hono/html` makes. It escapes every text, and must: the page runs beside the app's saved login. */
export type Content = ReturnType<typeof html>;

/**
 * A page that the stall's page hosts serve. `pages/hosted.js` runs in each: it sends what elements with `data-send`
 * say to the app, posts `data-act` to the page first (after the question `data-ask`), sends `data-then` last, and draws
 * the page anew with `data-redraw`, or when the app calls `refresh` and nobody is typing. A page without a form also does
 * so once it was refused: what it shows may have changed.
 */
export interface HostedPage {
  title: string;
  right: Right;
  /** The body. The call has the login and the page's query. */
  draw: (call: Call) => Content | Promise<Content>;
  /** Does what the page posts to its own address, as the call's body. */
  act?: Endpoint;
  /** Further files of `pages/`, such as "bench.js" and "order.css". A refresh leaves them as they are. */
  scripts?: readonly string[];
  styles?: readonly string[];
}

/** By the page's path. */
export type HostedPages = Readonly<Record<string, HostedPage>>;
