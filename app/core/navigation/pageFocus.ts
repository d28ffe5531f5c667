import { createContext, useContext, useEffect, useRef } from 'react';

/** How a page comes and goes. The "did" calls come once the change on the screen has ended. */
export interface PageFocusHandlers {
  onWillFocus?: () => void;
  onDidFocus?: () => void;
  onWillBlur?: () => void;
  onDidBlur?: () => void;
}

/** Tells the pages of one stack which of them is shown. */
export class PageFocus {
  private shownKey = '';
  private leftKey = '';
  private settled = false;
  private readonly pages = new Map<string, Set<() => PageFocusHandlers>>();

  /** A change of the stack has begun: `key` names the page that becomes visible. */
  change(key: string): void {
    if (key === this.shownKey) return;
    // A change that is overtaken by the next one never ends on the screen; for its pages it ends here.
    this.settle();
    this.leftKey = this.shownKey;
    this.shownKey = key;
    this.settled = false;
    this.tell(this.leftKey, 'onWillBlur');
    this.tell(key, 'onWillFocus');
  }

  /** The change has ended: its movement is over, and pages that it removed have unmounted. */
  settle(): void {
    if (this.settled || !this.shownKey) return;
    this.settled = true;
    this.tell(this.leftKey, 'onDidBlur');
    this.tell(this.shownKey, 'onDidFocus');
  }

  /** A page that is shown already when it subscribes, as its file was still loading, catches up. */
  subscribe(key: string, handlers: () => PageFocusHandlers): () => void {
    const subscribers = this.pages.get(key) ?? new Set();
    this.pages.set(key, subscribers.add(handlers));
    if (key === this.shownKey) {
      handlers().onWillFocus?.();
      if (this.settled) handlers().onDidFocus?.();
    }
    return () => {
      subscribers.delete(handlers);
      if (subscribers.size === 0) this.pages.delete(key);
    };
  }

  private tell(key: string, event: keyof PageFocusHandlers): void {
    for (const handlers of [...(this.pages.get(key) ?? [])]) handlers()[event]?.();
  }
}

/** A component outside of any stack counts as shown. */
const alone = new PageFocus();
alone.change('alone');
alone.settle();

export const PageFocusContext = createContext({ focus: alone, key: 'alone' });

/**
 * Follows the page that holds this component. When `onDidFocus` runs after a way back, the pages above are gone
 * already, and with them their entries in the navigation tool's page stack.
 */
export function usePageFocus(handlers: PageFocusHandlers): void {
  const { focus, key } = useContext(PageFocusContext);
  const current = useRef(handlers);
  useEffect(() => {
    current.current = handlers;
  });
  useEffect(() => focus.subscribe(key, () => current.current), [focus, key]);
}
