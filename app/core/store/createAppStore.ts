import {
  applyMiddleware,
  legacy_createStore,
  type Middleware,
  type Reducer,
  type UnknownAction,
} from 'redux';
import { thunk } from 'redux-thunk';
import { rootReducer } from './rootReducer';
import type { AppDispatch, AppStore, RootState } from './types';

/**
 * Lets a caller dispatch several actions at once. The elements go straight on to the reducers, so they have to be
 * plain actions. The caller gets the list of their results.
 */
const arrayActionMiddleware: Middleware = () => (next) => (action) =>
  Array.isArray(action) ? action.map((element) => next(element)) : next(action);

/** Writes the actions that the filter lets through to the console: a help while looking for a fault. */
function actionLogger(isLogged: (action: unknown) => boolean): Middleware {
  return () => (next) => (action) => {
    if (isLogged(action)) console.log('action', action);
    return next(action);
  };
}

/** Makes a store of its own for one login. Slices that `initialState` leaves out start from their initial records. */
export async function createAppStore(initialState: Partial<RootState> = {}): Promise<{ store: AppStore }> {
  const store = legacy_createStore(
    // Slices leave alone what they don't know, so plain modules may dispatch any action.
    rootReducer as Reducer<RootState, UnknownAction, Partial<RootState>>,
    initialState,
    applyMiddleware<AppDispatch>(
      thunk,
      arrayActionMiddleware,
      actionLogger(() => false),
    ),
  );
  return { store };
}
