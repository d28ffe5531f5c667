import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { useSending } from '@/common/component/loading.screen/useSending';
import { FetchingView } from '@/common/component/page/FetchingView';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { employeeDetail, employeeEnableV640 } from '../employeeActions';
import { EmployeeCard } from './EmployeeCard';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    EmployeeDetail: { id: number };
  }
}

const TAP_PAUSE = 1000;

/** One employee: who it is, and whether the person may log in. */
export function EmployeeDetail({ navigation, route }: ScreenProps<'EmployeeDetail'>) {
  const { id } = route.params;
  const dispatch = useAppDispatch();
  // The store may still hold the employee who was looked at before.
  const employee = useAppSelector(({ employeeManage: { employee: held } }) =>
    held?.id === id ? held : undefined,
  );
  const { data, refusal, load } = useLoad(() => dispatch(employeeDetail({ id })), [dispatch, id]);
  const { send, isSending } = useSending();
  // The second tap of two would take back what the first one has just done, and end the colleague's login.
  const [setEnabled] = useState(() =>
    executeOnce((enable: boolean) => void send(() => dispatch(employeeEnableV640(id, enable))), TAP_PAUSE),
  );

  const modify = () =>
    navigatorTool.setProps({ navigation }).push('ModifyEmployeeFormPage', { tag: 'edit', id });

  const drawMissing = () => {
    if (refusal) return <RefusalNotice refusal={refusal} load={load} />;
    return data === undefined ? <FetchingView /> : <EmptyDataView />;
  };
  return (
    <PageContainer title="人员详情" leftItem={{ layout: 'back' }} blockSideslipBack={isSending}>
      {employee ? (
        <ScrollView style={styles.page}>
          <EmployeeCard
            employee={employee}
            modify={checkPermission(Permission.PERMISSION_EMPLOYER_UPDATE) ? modify : undefined}
          />
          {checkPermission(Permission.PERMISSION_EMPLOYER_ENABLE) && (
            <View style={styles.state}>
              <Text style={styles.title}>人员状态</Text>
              <View style={styles.switch}>
                <Text style={styles.label}>启用</Text>
                <SwitchImage accessibilityLabel="启用" value={employee.enable} valueChange={setEnabled} />
              </View>
            </View>
          )}
        </ScrollView>
      ) : (
        drawMissing()
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  state: {
    ...bs.setMinHeight(104),
    ...bs.setMarginHorizontal(24),
    ...bs.setPaddingHorizontal(28),
    ...bs.setBorderRadius(16),
    ...bs.rowSbC,
    backgroundColor: color.background_white_common,
  },
  title: { ...bs.setFont(32), color: color.text_main_color },
  switch: bs.rowEndC,
  label: { ...bs.setFont(28), ...bs.setMarginRight(16), color: color.text_auxiliary },
});
