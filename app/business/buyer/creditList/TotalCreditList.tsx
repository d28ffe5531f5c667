// Not written yet.
export { NotBuiltYet as TotalCreditList } from '../../../core/navigation/NotBuiltYet';
