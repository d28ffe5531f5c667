import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './types';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/** For what is read when something happens; what is on show comes from `useAppSelector`. */
export const useAppStore = useStore.withTypes<AppStore>();

/** Reads from the store. Select single fields: a slice is a new record after every change. */
export const useAppSelector = useSelector.withTypes<RootState>();
