import { createTurns } from '../login/loginTicket';

// A printer or scale only tells that something is connected, not what. So one attempt to connect goes on at a time.
export const takePrinterTurn = createTurns();
export const takeScaleTurn = createTurns();
