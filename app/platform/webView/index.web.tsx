import { type SyntheticEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { useLatest } from '@/core/useLatest';
import { isEscape } from '../backKey/isEscape';
import type { WebViewProps } from './types';

export type { PageHandle, WebViewProps } from './types';

const frameStyle = { border: 0, width: '100%', height: '100%' } as const;

/**
 * Everything but taking the whole window to another page. Pages of the app's own host have no more: a link or a
 * redirect may lead from them to another host, in the same frame.
 */
const pageRights =
  'allow-scripts allow-same-origin allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';

type PageWindow = Window & typeof globalThis;

/** The page's window, or nothing when it comes from another host than the app, or from none of `origins`. */
function windowOf(frame: HTMLIFrameElement | null, origins?: readonly string[]): PageWindow | undefined {
  try {
    const page = frame?.contentWindow as PageWindow | null | undefined;
    return page?.document && (origins?.includes(page.location.origin) ?? true) ? page : undefined;
  } catch {
    return undefined;
  }
}

const isOwn = (uri: string) => new URL(uri, location.href).origin === location.origin;

/** Tells only of pages of the app's own host: a frame hides how others have fared. */
function hasLoaded(page: PageWindow | undefined, uri: string): boolean {
  if (!page) return !isOwn(uri);
  const [navigation] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return !(navigation?.responseStatus >= 400);
}

/**
 * A page keeps its touches to itself. The app must know where the finger was: a second tap on what closes a page would
 * land on the page below.
 */
function tellApp(frame: HTMLIFrameElement, { clientX, clientY }: MouseEvent): void {
  const { left, top } = frame.getBoundingClientRect();
  const place = { clientX: left + clientX, clientY: top + clientY, bubbles: true };
  frame.dispatchEvent(new MouseEvent('mousedown', { ...place, buttons: 1 }));
  frame.dispatchEvent(new MouseEvent('mouseup', place));
  frame.dispatchEvent(new PointerEvent('pointerup', place));
}

function Frame({ uri, ref, style, onLoadEnd, shouldLoad, ownOrigins, onOwnPage, onMessage }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const isFirstPage = useRef(true);
  const ask = useLatest(shouldLoad);
  const listener = useLatest(onMessage);

  useImperativeHandle(
    ref,
    () => ({
      call(name, argument, origins) {
        const page = windowOf(frame.current, origins);
        if (!page) return;
        const called: unknown = Reflect.get(page, name);
        if (typeof called !== 'function') return;
        // What fails in the page must not reach the app.
        page.setTimeout(() => called(...(argument === undefined ? [] : [page.JSON.parse(argument)])));
      },
      post(text, origins) {
        const page = windowOf(frame.current, origins);
        page?.document.dispatchEvent(new page.MessageEvent('message', { data: text }));
      },
    }),
    [],
  );

  const loaded = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    const page = windowOf(currentTarget);
    page?.document.addEventListener('click', (event) => tellApp(currentTarget, event), true);
    page?.document.addEventListener('click', (event) => {
      const link = (event.target as Element | null)?.closest('a');
      if (link?.href && ask.current && !ask.current(link.href)) event.preventDefault();
    });
    // Keys go to the page that was clicked last, but the back key is the app's.
    page?.document.addEventListener('keydown', (event) => {
      if (isEscape(event)) window.dispatchEvent(new KeyboardEvent('keydown', { key: event.key }));
    });
    if (page && onMessage) {
      const action = (name: string, data?: unknown) =>
        listener.current?.(JSON.stringify({ name, data }), page.location.origin);
      Object.assign(page, { h5Handler: { action } });
    }
    page?.addEventListener('pagehide', () => onOwnPage?.(false));
    // A page that leads on to another host is no failure.
    const isThere = hasLoaded(page, uri) || (!page && !isFirstPage.current);
    onOwnPage?.(isThere && windowOf(currentTarget, ownOrigins) !== undefined);
    onLoadEnd?.(isThere);
    isFirstPage.current = false;
  };

  return (
    <View style={style}>
      <iframe ref={frame} title="page" src={uri} sandbox={pageRights} style={frameStyle} onLoad={loaded} />
    </View>
  );
}

/** A frame that changed its address would put a step into the browser's history, and the back key would take it. */
export const WebView = (props: WebViewProps) => <Frame key={props.uri} {...props} />;
