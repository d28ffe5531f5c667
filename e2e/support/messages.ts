import type { AppUnderTest } from './app';

type Hearing = typeof globalThis & { messages: string[] };

/** What every page of a test gets. Messages go by themselves, maybe while a busy machine holds up the test. */
export function noteMessages(): void {
  const messages: string[] = [];
  const last = new WeakMap<Element, string>();
  Object.assign(globalThis, { messages });
  const note = (message: Element) => {
    const text = message.textContent ?? '';
    if (text === last.get(message)) return;
    last.set(message, text);
    messages.push(text);
  };
  new MutationObserver((records) => {
    for (const { target, addedNodes } of records) {
      // Some take the place of the one before.
      const changed = (target instanceof Element ? target : target.parentElement)?.closest('[role=alert]');
      if (changed) note(changed);
      for (const added of addedNodes) {
        if (!(added instanceof Element)) continue;
        if (added.matches('[role=alert]')) note(added);
        for (const message of added.querySelectorAll('[role=alert]')) note(message);
      }
    }
  }).observe(document, { subtree: true, childList: true, characterData: true });
}

/** Waits for a message that shows only for a moment, unless it has come already; each is heard once. */
export const hear = ({ page }: AppUnderTest, message: string): Promise<unknown> =>
  page.waitForFunction((text) => {
    const { messages } = globalThis as Hearing;
    const place = messages.findIndex((said) => said.includes(text));
    return place >= 0 && messages.splice(0, place + 1);
  }, message);
