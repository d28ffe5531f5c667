import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from './types';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/**
 * Reads from the store. Select single fields: a slice is a new record after every change, and `buyerList` can be one
 * after any action.
 */
export const useAppSelector = useSelector.withTypes<RootState>();
