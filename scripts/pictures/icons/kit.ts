/*
 * Draws the pictures of single components and the head of the update dialog. The two lists go
 * separate ways: `kit`, which also takes in the messages from menus.ts, is marked 'other' and
 * needs no keys, while `update` sets no table and joins the icons through index.ts. In the update
 * picture the clip path rounds only the two upper corners, and the parts are painted from back to
 * front: sky, clouds, hills, carrot, smoke.
 */
import { green, white } from '../colours';
import { common, line, pictures } from '../shapes';
import { messages } from './menus';

/**
 * `knob` is the knob's middle from the left. With 16 and 36 on a track 52 wide it stands 16 from
 * the nearer end, which leaves a rim of 2.6 around its radius of 13.4. The shadow lies 1 lower and
 * has to come before the knob.
 */
function track(colour: string, knob: number): string {
  return `<rect width="52" height="32" rx="16" fill="${colour}"/><circle cx="${knob}" cy="17" r="13.4" fill="#000" opacity=".12"/><circle cx="${knob}" cy="16" r="13.4" fill="${white}"/>`;
}

/** Pictures of single components, which stand outside the table of the screens. */
export const kit = [
  ...pictures(
    { folder: common, size: 52, height: 32, grid: [52, 32], table: 'other' },
    {
      icon_open: track(green, 36),
      icon_close: track('#CDD2DB', 16),
    },
  ),
  ...pictures(
    { folder: 'app/base/common/components/VRNDialog/img', table: 'other' },
    {
      icon_close_black: line('M6 6l12 12M18 6l-12 12', '#000000'),
    },
  ),
  ...pictures({ folder: 'app/business/message/img', table: 'other' }, { icon_message: line('bell', white) }),
  ...messages,
];

/**
 * Starts at its left end, so a translation places that point; the base lies 6 below it. Past the
 * first point all steps but the one along the base are relative. Where it is used, the translation
 * is written before the scale, so the smaller clouds' places are not scaled along with them.
 */
const cloud = 'M0 0a9 9 0 0 1 9 -9a13 13 0 0 1 24 -3a10 10 0 0 1 13 9a5 5 0 0 1 0 9H6a6 6 0 0 1 -6 -6z';

/** The head of the update dialog: a carrot that takes off from the field. */
export const update = pictures(
  { folder: common, size: 303, height: 180, grid: [303, 180] },
  {
    iconUpdate: `<defs>
<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#15C266"/><stop offset="1" stop-color="#A6ECC6"/></linearGradient>
<linearGradient id="root" x2="1" y2="0"><stop stop-color="#FFA560"/><stop offset="1" stop-color="#F27A2A"/></linearGradient>
<clipPath id="card"><path d="M0 180V12A12 12 0 0 1 12 0h279a12 12 0 0 1 12 12v168z"/></clipPath></defs>
<g clip-path="url(#card)"><rect width="303" height="180" fill="url(#sky)"/>
<g fill="#fff" opacity=".35"><path d="${cloud}" transform="translate(34 58)"/><path d="${cloud}" transform="translate(222 42) scale(.8)"/><path d="${cloud}" transform="translate(236 100) scale(.55)"/></g>
<g stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".6"><path d="M92 92v16M108 116v10M206 74v18M192 112v12M78 126v8"/></g>
<path d="M0 158c50 -22 96 -22 150 -8s104 8 153 -10v40H0z" fill="#5BD391"/><path d="M0 172c60 -20 118 -16 168 -6s100 4 135 -6v20H0z" fill="#fff"/>
<g transform="translate(150 78) rotate(16)">
<path d="M-9 40C-9 58 -3 64 0 78C3 64 9 58 9 40z" fill="#FFD34D"/><path d="M-5 40C-5 50 -2 54 0 62C2 54 5 50 5 40z" fill="#fff"/>
<g fill="#0B9A4A"><path d="M-18 8C-36 18 -42 36 -36 52C-28 42 -18 40 -8 38z"/><path d="M18 8C36 18 42 36 36 52C28 42 18 40 8 38z"/></g>
<path d="M-16 20C-28 26 -33 36 -33 45M16 20C28 26 33 36 33 45" stroke="#5FDC98" stroke-width="2" fill="none" stroke-linecap="round"/>
<path d="M0 -58C12 -38 23 -10 21 16C20 32 12 42 0 42S-20 32 -21 16C-23 -10 -12 -38 0 -58z" fill="url(#root)"/>
<path d="M-20 12q6 4 12 3M21 4q-6 4 -11 3M-19 -12q4 3 8 2M16 26q-5 3 -9 2M7 -34q-4 2 -7 1" stroke="#D9631A" stroke-width="2.4" fill="none" stroke-linecap="round"/></g>
<g fill="#fff"><circle cx="104" cy="158" r="13"/><circle cx="122" cy="150" r="15"/><circle cx="142" cy="156" r="15"/><circle cx="160" cy="162" r="12"/><circle cx="88" cy="165" r="10"/></g></g>`,
  },
);
