import type { Store } from 'redux';
import type { rootReducer } from './rootReducer';

/** All slices of the store. */
export type RootState = ReturnType<typeof rootReducer>;

/** Every plain action that a slice answers. */
export type AppAction = Parameters<typeof rootReducer>[1];

/** An asynchronous action: `dispatch` runs it and hands back what it returns. */
export type AppThunk<R = void> = (dispatch: AppDispatch, getState: () => RootState) => R;

export interface AppDispatch {
  <R>(action: AppThunk<R>): R;
  /** Several plain actions in one call; asynchronous ones would not run. */
  (actions: readonly AppAction[]): AppAction[];
  <A extends AppAction>(action: A): A;
}

export type AppStore = Store<RootState> & { dispatch: AppDispatch };
