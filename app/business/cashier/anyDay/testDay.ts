import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { openCounter } from '@/testing/openCounter';
import { dice } from '../../../../backend/testing/testDice';
import { Carts } from './testCarts';
import { TestCashier } from './testCashier';
import { startClock } from './testClock';
import { callColleagues } from './testColleagues';
import { Network } from './testNetwork';
import { Notebook } from './testNotebook';
import { Till } from './testTill';

/** What somebody does, by name. */
export type Moves = Record<string, () => Promise<unknown> | unknown>;

const tip = jest.spyOn(Modal, 'showTip').mockImplementation();

export type Day = Awaited<ReturnType<typeof openDay>>;

/** A stall in the morning: the same one for the same number. */
export async function openDay(number: number) {
  startClock(number);
  const roll = dice(number + 1);
  // Every other day the replies leave out what real ones may.
  const counter = await openCounter(number % 2 ? { rough: number } : {});
  const { backend, books } = counter;
  const colleagues = await callColleagues(backend, books, roll);
  const steps: string[] = [];
  const cashier = new TestCashier(counter);
  return {
    roll,
    steps,
    counter,
    books,
    cashier,
    colleagues,
    pick: <T>(list: readonly T[]): T => list[roll(list.length)],
    network: new Network(backend, roll, steps),
    notebook: new Notebook(books),
    carts: new Carts(cashier),
    till: new Till(books),
    /** A form is being sent. */
    isEntering: false,
    /** What people see that can't be. */
    faults: [] as string[],
    /** What the user is asked to check since the step began. */
    wasTold: (words: string) => tip.mock.calls.some(([{ message }]) => String(message).includes(words)),
    forgetTips: () => tip.mockClear(),
  };
}
