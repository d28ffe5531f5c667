import type { ScreenProps } from '../../../core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { EmployeeForm } from './EmployeeForm';

/** Adds an employee, or changes the name and the roles of one. */
export function ModifyEmployeeFormPage({ navigation, route }: ScreenProps<'ModifyEmployeeFormPage'>) {
  const dispatch = useAppDispatch();
  const employeeRoles = useAppSelector(({ employeeManage }) => employeeManage.employeeRoles);
  return (
    <EmployeeForm
      navigation={navigation}
      params={route.params}
      employeeRoles={employeeRoles}
      dispatch={dispatch}
    />
  );
}
