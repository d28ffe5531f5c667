/*
 * Opens the employee form, empty for adding or filled with a fetched record for changing. Roles
 * are read from the store and loaded on opening where needed; waiting or a refusal is shown inside
 * the form, so the other fields can be used meanwhile. Only an edit goes through LoadedForm, which
 * gets the record from loadStored and hands it on with saveChanges.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { formPageColors } from '@/common/component/form/BaseFormPage';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import { FetchingView } from '@/common/component/page/FetchingView';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import type { ApiResult } from '@/core/http/ApiResult';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoadOnDemand } from '@/core/useLoad';
import { employRoles } from '../employeeActions';
import { loadEmployee } from '../loadEmployee';
import { EmployeeForm, type StoredEmployee } from './EmployeeForm';

async function loadStored(id: number): Promise<ApiResult<StoredEmployee | null>> {
  const reply = await loadEmployee(id);
  if (reply.code !== 200) return reply;
  // A reply without an employee stays a success with null data, apart from the refusal above.
  if (!reply.data) return { ...reply, data: null };
  const { name, phone, roles } = reply.data;
  // 0 stands for none.
  return { ...reply, data: { id, name, phone, roleIdList: roles.map((role) => role.id).filter(Boolean) } };
}

/** Adds an employee, or changes the name and the roles of one. */
export function ModifyEmployeeFormPage({
  navigation,
  route: { params },
}: ScreenProps<'ModifyEmployeeFormPage'>) {
  const dispatch = useAppDispatch();
  const employeeRoles = useAppSelector(({ employeeManage }) => employeeManage.employeeRoles);
  const { data, refusal, load } = useLoadOnDemand(() => dispatch(employRoles()));
  // As an effect event it reads the current params and roles without being a dependency of the
  // effect, which runs on mount only. Adding loads the roles even if the store has some.
  const openRoles = useEffectEvent(() => {
    // The list has loaded them, unless the network was gone by then.
    if (params.tag !== 'edit' || employeeRoles.length === 0) void load();
  });
  useEffect(() => openRoles(), []);
  // An edit that finds roles in the store loads nothing, so `data` may stay undefined; the form
  // shows this only while it has no roles.
  const late = refusal ? (
    <RefusalNotice refusal={refusal} load={load} style={styles.missing} />
  ) : (
    data === undefined && <FetchingView style={styles.missing} />
  );
  const form = {
    navigation,
    employeeRoles,
    missingRoles: late,
    dispatch,
  };
  if (params.tag !== 'edit') return <EmployeeForm {...form} />;
  return (
    <LoadedForm {...formPageColors} title="修改人员" request={() => loadStored(params.id)}>
      {(stored, _load, saveChanges) => <EmployeeForm {...form} stored={stored} saveChanges={saveChanges} />}
    </LoadedForm>
  );
}

const styles = StyleSheet.create({ missing: bs.setPaddingVertical(48) });
