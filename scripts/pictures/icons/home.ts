/*
 * Draws the home page's entry tiles, its large order button, the stall switch and the edition
 * badge. Each `pictures` call has its own size and grid, because the shapes differ in proportion.
 * `entry` and `buttonFace` supply the coloured grounds, and the icon or words are laid over them.
 */
import { blue, green, orange, violet, white } from '../colours';
import { common, line, pictures, scale, text } from '../shapes';

const folder = `${common}/home`;

/** A soft square with its own light from above and a glow on the ground, on a grid of 24 by 26. */
function entry(light: string, colour: string, shape: string): string {
  // The glow comes first, so the square hides its upper part; it reaches down to 25.1, which is
  // why the grid is 26 high. The gradient's id is the same for every tile, so two tiles can't go
  // into one SVG.
  return `<defs><linearGradient id="face" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${colour}"/></linearGradient></defs><ellipse cx="12" cy="23.6" rx="7.6" ry="1.5" fill="${colour}" opacity=".22"/><rect x="1" y="1" width="22" height="22" rx="7" fill="url(#face)"/>${scale(0.62, line(shape, white, 2.3))}`;
}

/**
 * The shadow is the same shape as the face, 4 lower, and so has to be drawn before it.
 */
const buttonFace = `<defs><linearGradient id="face" x2="0" y2="1"><stop stop-color="#1CC96B"/><stop offset="1" stop-color="${green}"/></linearGradient></defs><rect x="5" y="8" width="116" height="52" rx="26" fill="#017A39" opacity=".2"/><rect x="5" y="4" width="116" height="52" rx="26" fill="url(#face)"/>`;

/** What only the home pages show. */
export const home = [
  ...pictures(
    { folder, size: 36, height: 39, grid: [24, 26] },
    {
      homeCreditImport: entry('#FFB36B', orange, 'notebook'),
      homeSpendImport: entry('#5CB8FF', blue, 'cash-banknote-edit'),
      homeQuickRepay: entry('#3FD98A', green, 'coin-yuan'),
      homeStatementShare: entry('#A692FF', violet, 'file-export'),
      homeMyShop: entry('#FF9A8A', '#F4553D', 'building-store'),
    },
  ),
  ...pictures(
    { folder, size: 126, height: 65, grid: [126, 65] },
    {
      homeCashButton: `${buttonFace}<g transform="translate(21 18)">${line('cash-register', white, 2.1)}</g>${text('开单', white, 24, 78, 30)}`,
    },
  ),
  ...pictures({ folder, size: 14 }, { homeSwitchStall: line('switch-horizontal', white, 2.6) }),
  ...pictures(
    { folder, size: 84, height: 32, grid: [84, 32] },
    {
      homeMinimalEdition: `<defs><linearGradient id="face" x2="1" y2="0"><stop stop-color="#FFE7B8"/><stop offset="1" stop-color="#F6C56B"/></linearGradient></defs><rect x="0" y="3" width="84" height="26" rx="13" fill="url(#face)"/>${text('极简版', '#6B4510', 18, 42, 16)}`,
    },
  ),
];
