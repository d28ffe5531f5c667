import { PAPER_WIDTH } from './Piece';

// Paper over the app, where there is no room beside the phone. Its head looks in from above without taking a touch from
// the screen below it, whose next sale may have begun; a tap on it brings it down whole, and another sends it away.

const LOOKS_IN = 6000;
const MOST_PIECES = 10;

const look = `
  .printed { position: fixed; inset: 0; z-index: 100000; overflow: hidden; pointer-events: none; visibility: hidden;
    transition: visibility 0.25s, background 0.25s; }
  .printed > div { width: ${PAPER_WIDTH}px; margin: 0 auto; translate: 0 -120%; cursor: pointer;
    transition: translate 0.25s ease-out; filter: drop-shadow(0 4px 12px rgb(10 40 25 / 35%)); }
  .printed > div > * { display: block; margin: 0 0 12px; }
  .printed.head, .printed.whole { visibility: visible; }
  .printed.head > div { position: relative; height: 128px; overflow: hidden; border-radius: 0 0 12px 12px; translate: 0;
    pointer-events: auto; }
  .printed.head > div::after { content: ''; position: absolute; inset: auto 0 0; height: 36px;
    background: linear-gradient(#c5ccc8, #c5ccc8) center 24px / 36px 4px no-repeat, linear-gradient(#fff0, #fff 50%); }
  .printed.whole { overflow-y: auto; pointer-events: auto; background: rgb(0 0 0 / 50%); }
  .printed.whole > div { padding: 24px 0; translate: 0; }
  .printed iframe { pointer-events: none; }
`;

interface Slide {
  add(piece: Element): void;
}

function createSlide(): Slide {
  const style = document.createElement('style');
  style.textContent = look;
  const layer = document.createElement('div');
  const stack = document.createElement('div');
  layer.append(stack);
  document.body.append(style, layer);

  let leaving: ReturnType<typeof setTimeout> | undefined;
  const show = (state: '' | 'head' | 'whole') => {
    clearTimeout(leaving);
    layer.className = `printed ${state}`;
    layer.scrollTop = 0;
    if (state === 'head') leaving = setTimeout(() => show(''), LOOKS_IN);
  };
  const isWhole = () => layer.classList.contains('whole');

  layer.addEventListener('click', () => show(isWhole() ? '' : 'whole'));
  // Whoever goes on working doesn't want to look at it.
  document.addEventListener(
    'pointerdown',
    ({ target }) => {
      if (!layer.contains(target as Node) && !isWhole()) show('');
    },
    true,
  );
  show('');

  return {
    add(piece) {
      stack.prepend(piece);
      stack.children[MOST_PIECES]?.remove();
      show(isWhole() ? 'whole' : 'head');
    },
  };
}

let slide: Slide | undefined;

export function slideOverApp(piece: Element): void {
  slide ??= createSlide();
  slide.add(piece);
}
