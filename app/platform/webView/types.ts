import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/**
 * Reaches into the page on show. Until a page has loaded, nothing happens. With `origins` only a page that comes from
 * one of them is reached: the view may show another by now.
 */
export interface PageHandle {
  /** Calls a function of the page's window, if it has one, with an argument in JSON. */
  call(name: string, argument?: string, origins?: readonly string[]): void;
  /** The page gets the text as a message event, on iOS at its window, elsewhere at its document. */
  post(text: string, origins: readonly string[]): void;
}

export interface WebViewProps {
  uri: string;
  ref?: Ref<PageHandle>;
  style?: StyleProp<ViewStyle>;
  /** False when the page can't be reached, or its server answers with an error. */
  onLoadEnd?: (hasLoaded: boolean) => void;
  /**
   * Asked before an address is loaded; false leaves the view as it is. The browser can ask only for links of
   * pages that come from the app's own host.
   */
  shouldLoad?: (address: string) => boolean;
  /**
   * Where the app's own pages come from; without it all are. Only own pages may follow a link of another scheme, such
   * as `tel:`, which the system opens. A browser asks its user instead.
   */
  ownOrigins?: readonly string[];
  /**
   * True once an own page has loaded, which can talk to the app. False as soon as another may be on show. In a browser
   * only pages of the app's own host can talk.
   */
  onOwnPage?: (isShown: boolean) => void;
  /**
   * Gives pages `h5Handler`, whose `action(name, data)` sends a {name, data} record as JSON. `sender` is the address
   * or the origin of the page, which may also be a frame within the one on show; it is empty for a foreign page that
   * the system takes for another.
   */
  onMessage?: (text: string, sender: string) => void;
  /** Whether iOS lets the page be pulled beyond its ends; it does by default. */
  bounces?: boolean;
}
