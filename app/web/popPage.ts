import { type CallerProps, navigatorTool } from '../core/navigation/navigatorTool';
import type { PageNavigation } from '../core/navigation/pageProps';

/** What messages need of the screen that their page stands on. */
export type HostNavigation = CallerProps['navigation'] & Pick<PageNavigation, 'isFocused'>;

/** Closes the screen of a page. A double tap in the page must not close the one below, too. */
export function popPage(navigation: HostNavigation, count = 1): void {
  if (navigation.isFocused()) navigatorTool.setProps({ navigation }).pop(count);
}
