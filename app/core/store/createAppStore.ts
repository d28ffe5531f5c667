import { applyMiddleware, legacy_createStore, type Reducer, type UnknownAction } from 'redux';
import { thunk } from 'redux-thunk';
import { actionLogger } from './actionLogger';
import { arrayActionMiddleware } from './arrayActionMiddleware';
import { rootReducer } from './rootReducer';
import type { AppDispatch, AppStore, RootState } from './types';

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
