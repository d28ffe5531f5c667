// Not written yet.
export { NotBuiltYet as SelectCreditOrderShare } from '../../../core/navigation/NotBuiltYet';
