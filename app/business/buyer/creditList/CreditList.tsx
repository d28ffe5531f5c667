// Not written yet.
export { NotBuiltYet as CreditList } from '../../../core/navigation/NotBuiltYet';
