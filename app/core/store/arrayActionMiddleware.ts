import type { Middleware } from 'redux';

/**
 * Lets a caller dispatch several actions at once. The elements go straight on to the reducers, so they have to be
 * plain actions. The caller gets the list of their results.
 */
export const arrayActionMiddleware: Middleware = () => (next) => (action) =>
  Array.isArray(action) ? action.map((element) => next(element)) : next(action);
