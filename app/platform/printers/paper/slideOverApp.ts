import { PAPER_WIDTH } from './Piece';

// Paper over the app, where there is no room beside the phone. The next sale may have begun: a new piece only passes by,
// and whatever is touched meanwhile is the app. Then a tab waits at the upper edge, which brings the paper down whole; a
// tap sends it away again.

type State = 'gone' | 'passing' | 'waiting' | 'whole';

const PASSES = 1500;
const WAITS = 10_000;
const MOST_PIECES = 10;

const look = `
  .printed { position: fixed; inset: 0; z-index: 100000; overflow: hidden; pointer-events: none; visibility: hidden;
    transition: visibility 0.25s, background 0.25s; }
  .printed > * { transition: translate 0.25s ease-out; filter: drop-shadow(0 2px 10px rgb(10 40 25 / 35%)); }
  .printed > div { width: ${PAPER_WIDTH}px; margin: 0 auto; padding: 24px 0; translate: 0 110dvh; }
  .printed > div > * { display: block; margin: 0 0 12px; }
  .printed iframe { pointer-events: none; }
  .printed > button { position: absolute; top: 0; left: calc(50% + 54px); width: 84px; height: 26px; padding: 0;
    border: 0; border-radius: 0 0 10px 10px; background: #fff; color: #01b755; font: 600 13px/26px system-ui, sans-serif;
    cursor: pointer; translate: 0 -250%; }
  .printed:not(.gone) { visibility: visible; }
  .printed.passing > div { translate: 0 calc(100dvh - 160px); }
  .printed.waiting > button { translate: 0; pointer-events: auto; }
  .printed.whole { overflow-y: auto; pointer-events: auto; background: rgb(0 0 0 / 50%); cursor: pointer; }
  .printed.whole > div { translate: 0; }
`;

function createSlide(): (piece: Element) => void {
  const style = document.createElement('style');
  const layer = document.createElement('div');
  const stack = document.createElement('div');
  const tab = document.createElement('button');
  style.textContent = look;
  tab.textContent = '看小票';
  layer.append(stack, tab);
  document.body.append(style, layer);

  let state: State = 'gone';
  let next: ReturnType<typeof setTimeout> | undefined;
  const show = (shown: State) => {
    clearTimeout(next);
    state = shown;
    layer.className = `printed ${shown}`;
    layer.scrollTop = 0;
    if (shown === 'passing') next = setTimeout(show, PASSES, 'waiting');
    if (shown === 'waiting') next = setTimeout(show, WAITS, 'gone');
  };

  layer.addEventListener('click', () => show(state === 'whole' ? 'gone' : 'whole'));
  document.addEventListener('pointerdown', () => state === 'passing' && show('waiting'), true);

  show('gone');
  // Seen out of sight once, the first piece slides in like the others.
  layer.getBoundingClientRect();

  return (piece) => {
    stack.prepend(piece);
    stack.children[MOST_PIECES]?.remove();
    show(state === 'whole' ? 'whole' : 'passing');
  };
}

let slide: ReturnType<typeof createSlide> | undefined;

export function slideOverApp(piece: Element): void {
  slide ??= createSlide();
  slide(piece);
}
