/*
 * Turns rows of text that the layout functions produce into a small HTML page. Each route wraps
 * its layout in `page`, which runs it per request, renders the rows through `rowOf` and adds the
 * headers. The routes share style and markup and differ in layout, query fields and right.
 */
import { html } from 'hono/html';
import { Permission } from '@/login/permissions/permissionKeys';
import type { Call, Endpoint, Right, Routes } from '../call';
import { layOutBaskets, layOutSale, layOutSlip } from './documents';
import { layOutStatistics } from './layOutStatistics';
import type { PlainRow } from './PlainRow';

// Pages for the A4 printer. Whatever prints them opens them by their address alone.

const look = `
  body { margin: 28px; font: 15px/1.7 sans-serif; color: #000 }
  p { display: flex; justify-content: space-between; white-space: pre-wrap; margin: 0; min-height: 6px }
  .title, .centered { justify-content: center; font-weight: 700 }
  .title { font-size: 22px }
  .bold { font-weight: 700 }
  .rule { border-bottom: 1px solid #000; margin-bottom: 6px }
`;

/**
 * `html` escapes the texts, so a `<` in a name stays a character. A row without `text` leaves
 * nothing on the page.
 */
const rowOf = (row: PlainRow) =>
  'text' in row
    ? html`<p class="${row.look ?? ''}"><span>${row.text}</span><span>${row.end ?? ''}</span></p>`
    : '';

const page = (layOut: (call: Call) => PlainRow[], right: Right = 'everybody'): Endpoint => ({
  right,
  isOpenedByAddress: true,
  answer: async (call) => {
    // `look` is escaped too: quotes, `&` or `>` in it would reach the browser as entities and
    // break the style.
    const content = await html`<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><title>打印</title><style>${look}</style>
<body>${layOut(call).map(rowOf)}</body></html>`;
    // The content policy lets only inline styles through, so a script or an image added to the
    // page wouldn't load.
    return new Response(String(content), {
      headers: {
        'Content-Type': 'text/html; charset=utf-8',
        'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'",
        // The address holds the login.
        'Referrer-Policy': 'no-referrer',
      },
    });
  },
});

/**
 * Only the exact text `true` makes a reprint.
 */
export const printedPageRoutes: Routes = {
  'GET saas pdf/print/v640/order': page((call) =>
    layOutSale(call, call.query.orderNo, { isReprint: call.query.reprintFlag === 'true' }),
  ),
  'GET saas pdf/print/memo': page((call) =>
    layOutSlip(call, call.query.orderNo, { hasPrices: true, hasTotal: true }),
  ),
  'GET saas pdf/print/v640/basket': page((call) => layOutBaskets(call, call.query.uuid)),
  'GET saas pdf/print/memo/stat/buyer/sum': page(layOutStatistics, Permission.PERMISSION_MEMO_LIST),
  'GET saas pdf/print/memo/stat/product/sum': page(layOutStatistics, Permission.PERMISSION_MEMO_LIST),
};
