import type { Middleware } from 'redux';

/** Writes the actions that the filter lets through to the console: a help while looking for a fault. */
export function actionLogger(isLogged: (action: unknown) => boolean): Middleware {
  return () => (next) => (action) => {
    if (isLogged(action)) console.log('action', action);
    return next(action);
  };
}
