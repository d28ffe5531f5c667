import { green, white } from '../colours';
import { common, line, pictures } from '../shapes';
import { messages } from './menus';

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
  ...pictures(
    { folder: 'app/business/message/img', table: 'other' },
    { icon_message: line('bell', '#333333') },
  ),
  ...messages,
];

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
<g transform="translate(151 84) rotate(14)">
<g stroke-linecap="round" fill="none"><path d="M0 34C-4 50 -14 56 -20 66M0 34c0 16 1 26 0 40M0 34c4 16 14 22 20 32" stroke="#06863F" stroke-width="9"/><path d="M0 36c-3 12 -11 18 -16 26M0 36c0 12 1 20 0 30M0 36c3 12 11 18 16 26" stroke="#2BD67B" stroke-width="3.5"/></g>
<path d="M0 -62C12 -40 24 -8 22 20C21 34 12 40 0 40S-21 34 -22 20C-24 -8 -12 -40 0 -62z" fill="url(#root)"/>
<path d="M-15 -10q7 5 14 3M20 4q-7 5 -13 3M-21 20q6 4 12 3M8 -26q-4 3 -8 2M19 26q-5 3 -9 2" stroke="#D9631A" stroke-width="2.6" fill="none" stroke-linecap="round"/>
<circle cy="-8" r="10" fill="#fff"/><circle cy="-8" r="6.5" fill="#18B9E8"/><path d="M-3 -10a4 4 0 0 1 3 -3" stroke="#fff" stroke-width="1.8" stroke-linecap="round" fill="none"/></g></g>`,
  },
);
