import { takeLoginTicket } from '../login/loginTicket';

/**
 * A printer or scale only tells that something is connected, not what. So one attempt to connect goes on at a time:
 * whoever takes a turn ends the earlier ones, whose tests then say no. They do so after a change of login or stall, too.
 */
function createTurns(): () => () => boolean {
  let latest = 0;
  return () => {
    latest += 1;
    const own = latest;
    const isSameLogin = takeLoginTicket();
    return () => own === latest && isSameLogin();
  };
}

export const takePrinterTurn = createTurns();
export const takeScaleTurn = createTurns();
