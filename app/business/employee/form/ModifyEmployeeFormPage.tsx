import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoadOnDemand } from '@/core/useLoad';
import { employRoles } from '../employeeActions';
import { EmployeeForm } from './EmployeeForm';

/** Adds an employee, or changes the name and the roles of one. */
export function ModifyEmployeeFormPage({ navigation, route }: ScreenProps<'ModifyEmployeeFormPage'>) {
  const dispatch = useAppDispatch();
  const employeeRoles = useAppSelector(({ employeeManage }) => employeeManage.employeeRoles);
  const { refusal, load } = useLoadOnDemand(() => dispatch(employRoles()));
  const openRoles = useEffectEvent(() => {
    // The list has loaded them, unless the network was gone by then.
    if (route.params.tag !== 'edit' || employeeRoles.length === 0) void load();
  });
  useEffect(() => openRoles(), []);
  return (
    <EmployeeForm
      navigation={navigation}
      params={route.params}
      employeeRoles={employeeRoles}
      missingRoles={refusal && <RefusalNotice refusal={refusal} load={load} style={styles.missing} />}
      dispatch={dispatch}
    />
  );
}

const styles = StyleSheet.create({ missing: bs.setPaddingVertical(48) });
