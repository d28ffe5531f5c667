/*
 * Plays random days at the stall and checks after each move that the books, the messages people
 * got and the carts agree. `openDay` builds the day from its number, the `play...` helpers supply
 * named moves, and the loop picks one, runs it, waits for the counter to settle and calls `check`.
 * During requests `network.meanwhile` can slip in other events. At the end the open sales are
 * closed, and truck stock and supplier accounts are examined.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { configManager } from '@/login/config/configManager';
import { watchBooks } from '../../../../backend/testing/watchBooks';
import { endClock, passTime } from './testClock';
import { type Moves, openDay } from './testDay';
import { playOffice } from './testOffice';
import { playSales } from './testSales';
import { playStockroom } from './testStockroom';
import { findSupplierFaults } from './testSupplierAccounts';
import { playSuppliers } from './testSuppliers';
import { findTruckFaults } from './testTruckStock';
import { playTrucks } from './testTrucks';

// Whatever happens on a day of the stall: what people were told stands in the books, once, and nothing else does.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/common/component/business/share/showToastOrPicShare');
jest.mock('../gathering/showCreditLimit', () => ({ showCreditLimit: (proceed: () => void) => proceed() }));

// The dialog is silenced, so nothing waits for a tap that never comes.
jest.spyOn(Modal, 'showSquareConfirmModal').mockImplementation();
jest.spyOn(configManager, 'getCheckOrderZeroItem').mockReturnValue(false);

/**
 * By default days 0 to 79 are played. ROUNDS=1 with FIRST=37 plays day 37 alone, to repeat a
 * failure.
 */
const ROUNDS = Number(process.env.ROUNDS ?? 80);
const FIRST = Number(process.env.FIRST ?? 0);
const STEPS = 40;
const PAID_OTHERWISE = '请到订单列表核对收款方式';

afterEach(endClock);

test.each([...Array(ROUNDS).keys()].map((round) => FIRST + round))('day %i', async (number) => {
  const day = await openDay(number);
  const { roll, pick, steps, counter, books, cashier, colleagues, network, notebook, carts, till } = day;
  const findFaults = watchBooks(books);
  const sales = playSales(day);
  const otherMoves: Moves = {
    ...playStockroom(day),
    ...playOffice(day),
    ...playTrucks(day),
    ...playSuppliers(day),
    colleagues: () => notebook.follow(colleagues.act),
  };
  // One roll decides for each request. Above 15 it interrupts the sale, but only on paths ending
  // in `order/add` or `order/memo/add`; 0 lets colleagues act, and 1 changes the person at the
  // phone if `isEntering` holds. Other rolls leave the request alone.
  network.meanwhile = async (path) => {
    const luck = roll(20);
    if (luck > 15 && /order\/(memo\/)?add$/.test(path)) await sales.interrupt();
    else if (luck === 0) {
      steps.push('meanwhile colleagues');
      await otherMoves.colleagues();
    } else if (luck === 1 && day.isEntering) {
      steps.push('meanwhile takeOver');
      // Set before the take-over starts and reset by the loop before the next move.
      network.isUnheard = true;
      await sales.takeOver();
    }
  };

  const check = () => {
    const told = [...notebook.findFaults(), ...till.findFaults(day.wasTold(PAID_OTHERWISE)), ...day.faults];
    // `steps` stands on both sides and so never differs; it is there to print the moves so far
    // when something else does.
    expect({ steps, books: findFaults(), told, carts: carts.findFaults() }).toEqual({
      steps,
      books: [],
      told: [],
      carts: [],
    });
  };
  for (let step = 0; step < STEPS; step += 1) {
    // Asked for anew in each step, as the sales moves on offer can change with what is open.
    const moves = { ...sales.offered(), ...otherMoves };
    // The names from `usual()` are added to the full list, which makes them likelier. Each must
    // also be a key of `moves`, or the call below fails.
    const name = pick([...Object.keys(moves), ...sales.usual()]);
    steps.push(name);
    passTime(1000);
    day.forgetTips();
    if (roll(3) === 0) cashier.leaveCart();
    network.isUnheard = false;
    await moves[name]();
    // Work a move has set off may outlast its promise, and the books are compared only afterwards.
    await counter.settled();
    check();
  }

  // The market closes: every cart is paid for, and nothing is left open.
  network.calmDown();
  const left = await sales.close(check);
  const faults = [...(await findTruckFaults(books)), ...(await findSupplierFaults(books))];
  expect({ steps, left, faults }).toEqual({ steps, left: '', faults: [] });
});
