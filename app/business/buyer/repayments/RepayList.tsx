// Not written yet.
export { NotBuiltYet as RepayList } from '../../../core/navigation/NotBuiltYet';
