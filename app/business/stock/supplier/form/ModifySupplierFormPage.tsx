import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { SupplierForm } from './SupplierForm';

/** Adds a supplier, or changes one. */
export function ModifySupplierFormPage({ navigation, route }: ScreenProps<'ModifySupplierFormPage'>) {
  return <SupplierForm navigation={navigation} params={route.params} dispatch={useAppDispatch()} />;
}
