/*
 * Draws the pictures for sharing, tips, warnings and uploads as one flat list. The helpers return
 * plain SVG markup, so their results can be nested: chat stands alone, on a coloured disc through
 * round, or as a mark on another icon through marked. The groups differ in folder and size, and
 * the same folder can occur in more than one group.
 */
import { black, blue, green, grey6, grey9, greyA, orange, red, white } from '../colours';
import { circle, common, disc, line, marked, pictures, scale, solid } from '../shapes';

/** Two speech bubbles: chats and sharing into them. */
function chat(colour: string): string {
  // The colour is set once on the group and both bubbles inherit it; a fill on one of the paths
  // would override it.
  return `<g fill="${colour}">${'<path d="M9.5 3C4.8 3 1 6.1 1 10c0 2.2 1.2 4.1 3.1 5.4L3.3 18l3 -1.5c1 .3 2 .5 3.2 .5h.3a6 6 0 0 1 -.2 -1.5c0 -3.6 3.5 -6.4 7.7 -6.4h.5C17 5.6 13.6 3 9.5 3z"/><path d="M23 15.6c0 -2.9 -2.7 -5.2 -6 -5.2s-6 2.3 -6 5.2s2.7 5.2 6 5.2c.8 0 1.6 -.1 2.3 -.4l2.2 1.1l-.6 -1.9c1.3 -1 2.1 -2.4 2.1 -4z"/>'}</g>`;
}

/**
 * A radius of 12 spans 24 units from edge to edge. The circle has to come first, because SVG
 * paints later shapes on top and it would otherwise cover the body.
 */
const round = (colour: string, body: string) => circle(colour, 12) + scale(0.6, body);

/** A sheet of paper with lines and a signature on it, on a grid of 37 by 48. */
const signedSheet = `<path d="M5 2h19l9 9v31a4 4 0 0 1 -4 4H5a4 4 0 0 1 -4 -4V6a4 4 0 0 1 4 -4z" fill="${green}"/><path d="M24 2l9 9h-6a3 3 0 0 1 -3 -3z" fill="#8FE3B5"/><path d="M8 17h17M8 24h11" stroke="#fff" stroke-width="3" stroke-linecap="round"/><path d="M8 37c3 -6 6 -7 5.5 -3.5c-.5 3 2 3 4 .5s3 1.5 8 1" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The signed sheet's size is half its grid, so the proportions agree. A density of 3 would round
 * the width from 55.5 to 56, which gives a height of about 72.6 against the wanted 72, still
 * within the one pixel that render allows.
 */
export const sharing = [
  ...pictures(
    { folder: common },
    {
      iconShare: line('share-2', green),
      goShareIcon: chat(white),
      iconShareOutlined: line('share-3', grey6),
      iconInvitationRecord: line('user-check', grey6),
      iconShareAppIcon: line('device-mobile-share', green),
      share_credit_tip: line('bell-ringing', orange),
      share_go_detail: line('M8.5 5l7 7l-7 7', grey9),
      iconBuyerBindWeChat: chat(green),
      iconNewBuyerBindWeChat: marked(line('user', green), chat(green), 0.56),
    },
  ),
  ...pictures(
    { folder: common, size: 68 },
    {
      iconShare0: scale(0.75, line('file-invoice', '#FF8003')),
      iconShare1: scale(0.75, line('list-check', blue)),
      iconShare2: scale(0.75, line('writing-sign', green)),
    },
  ),
  ...pictures(
    { folder: common, size: 48 },
    {
      iconShareAppWeChat: round(green, chat(white)),
      iconShareAppFriendCirCle: round(blue, line('aperture', white)),
      iconShareAppSaveLocal: round(orange, line('download', white)),
    },
  ),
  ...pictures({ folder: `${common}/home` }, { homeWeChatShareIcon: chat(green) }),
  ...pictures(
    { folder: `${common}/share` },
    {
      share_icon_white: line('share-2', white),
      share_icon_green: line('share-3', green),
      share_icon2: line('share-2', black),
    },
  ),
  ...pictures(
    { folder: `${common}/share`, size: 18.5, height: 24, grid: [37, 48] },
    { iconShareSign: signedSheet },
  ),
  ...pictures(
    { folder: common },
    {
      tipImg: disc(greyA, 'M12 11v7M12 6v.01'),
      tipsIcon: disc(orange, 'M12 11v7M12 6v.01'),
      wenImg: line('help-circle', grey9),
      warnPng: line('alert-triangle', orange),
      iconWarn: solid('alert-triangle', orange),
      dangerIcon: solid('alert-triangle', red),
      riskTipImg: `${solid('shield', red)}${line('M12 8v4.5M12 16v.01', white, 2.4)}`,
      iconReuploadBtn: line('reload', white),
      iconUploadBtn: line('cloud-upload', green),
    },
  ),
  ...pictures(
    { folder: common, size: 64 },
    {
      iconAddImage: line('camera-plus', greyA, 1.4),
    },
  ),
];
