// Not written yet.
export { NotBuiltYet as RepayRecord } from '../../../core/navigation/NotBuiltYet';
