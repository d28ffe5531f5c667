/*
 * Chooses between the form for a new supplier and the one for a stored supplier. Params without a
 * personId show SupplierForm at once. With one, LoadedForm fetches the account first and then
 * renders the form with it and with saveChanges, which together make the form save a change
 * instead of adding somebody.
 */
import { formPageColors } from '@/common/component/form/BaseFormPage';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import { apiService } from '@/core/api/apiService';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { SupplierForm } from './SupplierForm';
import { getTitle } from './supplierFormRules';

/** Adds a supplier, or changes one. */
export function ModifySupplierFormPage({ navigation, route }: ScreenProps<'ModifySupplierFormPage'>) {
  const { params } = route;
  const dispatch = useAppDispatch();
  const form = { navigation, route, params, dispatch };
  // This check also narrows the type, so that params.personId can be read below.
  if (!('personId' in params)) return <SupplierForm {...form} />;
  return (
    <LoadedForm
      {...formPageColors}
      title={getTitle(params)}
      request={() => apiService.getSupplierInfoById(params.personId)}
    >
      {(stored, _load, saveChanges) => <SupplierForm {...form} stored={stored} saveChanges={saveChanges} />}
    </LoadedForm>
  );
}
