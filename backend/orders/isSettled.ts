/*
 * Tells by its checkout whether an order is settled.
 */
import type { Order, SettledOrder } from '../records';

export const isSettled = (order: Order): order is SettledOrder => order.checkout !== undefined;
