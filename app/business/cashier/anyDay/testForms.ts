import { takeLoginTicket } from '@/login/loginTicket';
import { passTime } from './testClock';
import type { Day } from './testDay';
import { findNumber } from './testDocuments';

const MAY_BE_ANOTHER = '未收到回复';

/**
 * Enters something until the user hears that it is booked, or gives up and looks for it. `send` gives what it has sent,
 * as the books would say it. Tells whether it was heard, and is just what was entered.
 */
export async function enter(day: Day, send: (tell: () => void) => Promise<string>): Promise<boolean> {
  const { books, counter, network, notebook, roll, wasTold } = day;
  const entered: string[] = [];
  const isSameUser = takeLoginTicket();
  let isTold = false;
  day.isEntering = true;
  do {
    passTime(2000);
    const text = await send(() => {
      isTold = true;
    });
    entered.push(text);
    await counter.settled();
  } while (!isTold && isSameUser() && roll(2) > 0);
  day.isEntering = false;
  const isSure = isTold && !wasTold(MAY_BE_ANOTHER);
  if (isSure) notebook.write(findNumber(books, network.token), entered[entered.length - 1]);
  else if (isTold || network.isUnheard) notebook.lookFor(entered);
  return isSure;
}

/**
 * Does what can only be done or not, such as selling a truck out, until the user hears of it or looks up what has become
 * of it. `document` will read `text` then.
 */
export async function decide(
  { counter, network, notebook, roll }: Day,
  document: string,
  text: string,
  send: () => Promise<boolean>,
): Promise<boolean> {
  const isSameUser = takeLoginTicket();
  let isTold = false;
  let before: string | undefined;
  do {
    passTime(2000);
    before = notebook.read(document);
    isTold = await send();
    await counter.settled();
  } while (!isTold && isSameUser() && roll(2) > 0);
  // While the answer was on its way, others may have gone on from there.
  if (isTold && notebook.read(document) === before) notebook.write(document, text);
  else if (!isTold && network.isUnheard) notebook.lookUp(document);
  return isTold;
}
