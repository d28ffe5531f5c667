import type { Hooked } from '../../e2e/support/hook';

/** Something that can be pressed. */
export interface Place {
  label: string;
  /** The same for rows of one list. */
  kind: string;
  /** It shows the choice that a press would make. */
  isChosen: boolean;
}

export interface Sight {
  title: string;
  route: string;
  /** How many pages lie on each other. */
  depth: number;
  text: string;
  /** In sight: what stands below the last row of a list waits until somebody scrolls there. */
  isWaiting: boolean;
  hasMessage: boolean;
  places: Place[];
  /** Changes with anything that is drawn. */
  drawing: number;
}

interface Found {
  element: HTMLElement;
  /** Where the window that holds it stands. */
  left: number;
  top: number;
}

/** Scrolls to one of the places that were seen last; nothing when something lies over it. Runs in the page. */
export async function reach(index: number): Promise<{ x: number; y: number } | undefined> {
  const { element, left, top } = (globalThis as unknown as { found: Found[] }).found[index] as Found;
  element.scrollIntoView({ block: 'nearest', behavior: 'instant' });
  await new Promise(requestAnimationFrame);
  const box = element.getBoundingClientRect();
  const [x, y] = [box.left + box.width / 2, box.top + box.height / 2];
  const met = element.ownerDocument.elementFromPoint(x, y);
  return met && element.contains(met) ? { x: left + x, y: top + y } : undefined;
}

/** What somebody sees who holds the phone, and what a finger reaches. Runs in the page. */
export function look(): Sight {
  const PRESSABLE =
    'button,a,[role=button],[role=tab],[role=radio],[role=checkbox],[role=switch],[role=link],[role=menuitem],[tabindex="0"],[onclick]';
  const places: Place[] = [];
  const texts: string[] = [];
  const elements: Found[] = [];
  let isWaiting = false;
  let drawing = 0;
  const visit = (root: Document, left: number, top: number) => {
    const shown = root.defaultView;
    if (!shown) return;
    // biome-ignore lint/performance/useDomNodeTextContent: what is hidden doesn't count
    texts.push(root.body.innerText);
    for (const letter of root.body.innerHTML) drawing = (drawing * 31 + letter.charCodeAt(0)) | 0;
    for (const field of root.querySelectorAll('input,textarea')) {
      if (field.getClientRects().length > 0) texts.push((field as HTMLInputElement).value);
    }
    for (const element of root.querySelectorAll<HTMLElement>('[role=progressbar]')) {
      const { left: x, top: y, width } = element.getBoundingClientRect();
      const met = width > 0 && root.elementFromPoint(x + width / 2, y + width / 2);
      isWaiting ||= Boolean(met && (element.contains(met) || met.contains(element)));
    }
    for (const element of root.querySelectorAll<HTMLElement>(PRESSABLE)) {
      if (element.getClientRects().length === 0 || element.ariaDisabled === 'true') continue;
      const box = element.getBoundingClientRect();
      const middle = [box.left + box.width / 2, box.top + box.height / 2] as const;
      const met = root.elementFromPoint(...middle);
      // What lies outside the window is scrolled to when its turn comes. Pages below others are outside to the left.
      const isBelow = middle[1] > shown.innerHeight && middle[0] > 0 && middle[0] < shown.innerWidth;
      if (!isBelow && met?.closest(PRESSABLE) !== element) continue;
      const label = (element.ariaLabel || element.textContent || '')
        .replace(/\s+/g, ' ')
        .replace(/\d+/g, '#');
      const isChosen = element.ariaSelected === 'true' || element.ariaChecked === 'true';
      places.push({ label: label.slice(0, 24), kind: element.className, isChosen });
      elements.push({ element, left, top });
    }
    for (const frame of root.querySelectorAll('iframe')) {
      const box = frame.getBoundingClientRect();
      const middle = root.elementFromPoint(box.left + box.width / 2, box.top + box.height / 2);
      if (frame.contentDocument?.body && middle === frame) {
        visit(frame.contentDocument, left + box.left, top + box.top);
      }
    }
  };
  visit(document, 0, 0);
  /** A form that has told what is wrong stays as it is when it's sent again. */
  const complains = () =>
    [...document.querySelectorAll('[aria-live]')].some((complaint) => {
      const { left, top } = complaint.getBoundingClientRect();
      const met = document.elementFromPoint(left + 2, top + 2);
      return met !== null && (complaint.contains(met) || met.contains(complaint));
    });
  Object.assign(globalThis, { found: elements });
  const { app } = globalThis as Partial<Hooked>;
  const pages = app?.navigatorTool.currentNavPageCount() ?? 0;
  const route = app?.navigatorTool.getPageRouteName() || 'Tabbar';
  const own = [...document.querySelectorAll('[role=tab][aria-selected=true]')]
    .filter((tab) => tab.getClientRects().length > 0)
    .map((tab) => tab.textContent);
  return {
    title: pages === 0 ? `${route}/${own.at(-1) ?? ''}` : `${route} ${app?.navigatorTool.currentTitle()}`,
    route,
    // The tabs count, too.
    depth: pages + 1,
    text: texts.join('\n'),
    isWaiting,
    places,
    drawing,
    hasMessage: document.querySelector('[role=alert]') !== null || complains(),
  };
}
