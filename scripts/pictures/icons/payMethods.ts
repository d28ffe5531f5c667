import { green, grey8 } from '../colours';
import { line, pictures } from '../shapes';

const icons = { cash: 'cash-banknote', wechat: 'brand-wechat', alipay: 'brand-alipay', card: 'credit-card' };

/** The ways to pay. Their icons come from the backend, so these belong to the stand-in. */
export const payMethods = pictures(
  { folder: 'backend/pages/pay', size: 72, densities: [1], table: 'other' },
  Object.fromEntries(
    Object.entries(icons).flatMap(([name, icon]) => [
      [name, line(icon, grey8)],
      [`${name}_chosen`, line(icon, green)],
    ]),
  ),
);
