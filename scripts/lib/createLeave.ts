import type { WalkNotes } from './WalkNotes';
import type { WatchedPage } from './watchPage';

/** Leaves page by page down to the depth `lowest`, each time in another way, until one asks first. */
export function createLeave({ page, see, press, rest }: WatchedPage, notes: WalkNotes, lowest: number) {
  const leftBy = new Map<string, number>();
  return async (): Promise<void> => {
    for (let { title, depth, drawing, places } = await see(); depth > lowest; ) {
      const arrow = places.findIndex(({ label }) => label === '返回');
      // A dialog lies over it.
      if (arrow < 0) return;
      const ways: Record<string, () => Promise<unknown>> = {
        // Text fields keep the key to themselves.
        'the back key': async () => {
          await page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
          await page.keyboard.press('Escape');
        },
        // What a swipe does there.
        "the browser's way back": () => page.goBack(),
        'the arrow': () => press(arrow),
      };
      const times = leftBy.get(title) ?? 0;
      leftBy.set(title, times + 1);
      const [name, goBack] = Object.entries(ways)[times % Object.keys(ways).length];
      notes.trail.push(name);
      await goBack();
      await rest();
      const after = await see();
      if (after.depth >= depth) {
        if (after.drawing === drawing) await notes.tell(title, `isn't left by ${name}`);
        return;
      }
      ({ title, depth, drawing, places } = after);
    }
  };
}
