import { color } from './color';

// The page's own language is what tells a browser to draw simplified characters and their punctuation.
document.documentElement.lang = 'zh-CN';

const centred = 'ascent-override: 107%; descent-override: 37.8%; line-gap-override: 0%;';

const sheet = document.createElement('style');
sheet.textContent = `
/* Pulling down a page that stands at its top must not load the app anew, which would lose what was typed. */
html, body { overscroll-behavior: none; }
/* A finger that rests on a text, or a mouse that drags, would select it. */
body { -webkit-user-select: none; user-select: none; }
input, textarea { -webkit-user-select: text; user-select: text; }
/* A browser's scroll bars take room from the rows, which phones' never do. */
* { scrollbar-width: none; }
/* Texts of several lines give way to their neighbours, also where they hold no place to break, such as a long number. */
:where([style*='-webkit-line-clamp']) { min-width: 0; }
/* Shown only to whoever moves with the keyboard. */
:is([tabindex='0'], button, a):focus-visible { outline: 2px solid ${color.lightGreen01B755}; outline-offset: -2px; }
/* This Chinese font stands lower in its line than Arial does. Lines as high as before, but with the letters in the
   middle, let titles, digits and the placeholders of inputs stand on one line. */
@font-face { font-family: 'Centred Chinese'; font-weight: 400; ${centred}
  src: local('Noto Sans CJK SC'), local('NotoSansCJKsc-Regular'); }
@font-face { font-family: 'Centred Chinese'; font-weight: 700; ${centred}
  src: local('Noto Sans CJK SC Bold'), local('NotoSansCJKsc-Bold'); }
body * { font-family: Arial, 'Centred Chinese', sans-serif !important; }`;
document.head.append(sheet);
