// Not written yet.
export { NotBuiltYet as RepayDetail } from '../../../core/navigation/NotBuiltYet';
