// Not written yet.
export { NotBuiltYet as CreditImportFormPage } from '../../../core/navigation/NotBuiltYet';
