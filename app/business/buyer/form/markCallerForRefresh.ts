import { navigatorTool, type OpenPage } from '@/core/navigation/navigatorTool';
import { pagesFrom } from '@/core/navigation/pageEntries';

/** Tells the page that the buyer's form and the page below it belong to. Called while the form is still open. */
export function markCallerForRefresh(form: OpenPage): void {
  const caller = pagesFrom(form.route.key)[2];
  if (caller) navigatorTool.markByName(caller.name);
}
