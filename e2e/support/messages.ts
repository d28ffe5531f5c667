import type { AppUnderTest } from './app';

type Hearing = typeof globalThis & { messages: string[] };

/** What every page of a test gets. Messages go by themselves, maybe while a busy machine holds up the test. */
export function noteMessages(): void {
  const messages: string[] = [];
  Object.assign(globalThis, { messages });
  const note = (added: Node) => {
    if (!(added instanceof Element)) return;
    const within = added.querySelectorAll('[role=alert]');
    for (const { textContent } of added.matches('[role=alert]') ? [added] : within)
      messages.push(textContent ?? '');
  };
  new MutationObserver((records) => {
    for (const { addedNodes } of records) for (const added of addedNodes) note(added);
  }).observe(document, { subtree: true, childList: true });
}

/** Waits for a message that shows only for a moment, unless it has come already; each is heard once. */
export const hear = ({ page }: AppUnderTest, message: string): Promise<unknown> =>
  page.waitForFunction((text) => {
    const { messages } = globalThis as Hearing;
    const place = messages.indexOf(text);
    return place >= 0 && messages.splice(0, place + 1);
  }, message);
