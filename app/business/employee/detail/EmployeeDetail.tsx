/*
 * Loads the employee named by the route and lets those with the permissions edit the record or
 * switch the login on and off. A tap on the switch passes through executeOnce and useSending to
 * the store action, and a reload follows whatever the outcome. A successful change is laid over
 * the loaded record at once, until another record takes its place. Swiping back is blocked while a
 * change is being sent.
 */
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
import { useAppDispatch } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { employeeEnableV640 } from '../employeeActions';
import { loadEmployee } from '../loadEmployee';
import type { Employee } from '../state';
import { EmployeeCard } from './EmployeeCard';

/**
 * Declaration merging adds this screen's parameters to the shared route map, which gives
 * `route.params.id` its type.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    EmployeeDetail: { id: number };
  }
}

/**
 * Milliseconds for which executeOnce holds back a further tap.
 */
const TAP_PAUSE = 1000;

/** One employee: who it is, and whether the person may log in. */
export function EmployeeDetail({ navigation, route }: ScreenProps<'EmployeeDetail'>) {
  const { id } = route.params;
  const dispatch = useAppDispatch();
  const { data, refusal, load } = useLoad(() => loadEmployee(id), [id]);
  /** What the switch has made of the record that is there, until that has been loaded again. */
  const [switched, setSwitched] = useState<{ of: Employee; enable: boolean }>();
  // Compared by identity, so the switched value counts for the very object it was made for. If
  // record A says enabled and was switched off, the page shows off; once a reload brings record B,
  // B's own value counts.
  const employee = data && switched?.of === data ? { ...data, enable: switched.enable } : data;
  const { send, isSending } = useSending();
  // The second tap of two would take back what the first one has just done, and end the colleague's login.
  const [setEnabled] = useState(() =>
    executeOnce((of: Employee, enable: boolean) => {
      // This closure is made once, at the first render, because a new executeOnce at each render
      // would forget the last tap. It keeps that render's `id`, `send` and `load`, so the current
      // record has to come in as an argument.
      void send(async () => {
        const reply = await dispatch(employeeEnableV640(id, enable));
        // `of` is the record that was loaded when the tap came. Noting the change here shows it
        // without waiting for the reload.
        if (reply.code === 200) setSwitched({ of, enable });
        // Also if it was refused or got no answer: nobody knows how things stand.
        void load();
      });
    }, TAP_PAUSE),
  );

  const modify = () =>
    navigatorTool.setProps({ navigation }).push('ModifyEmployeeFormPage', { tag: 'edit', id });

  // Called while there is no employee to show. A refusal goes first, because `data` may be
  // undefined then as well and would look like loading. Undefined otherwise means that the answer
  // is still to come, and another empty value that there is no such record.
  const drawMissing = () => {
    if (refusal) return <RefusalNotice refusal={refusal} load={load} />;
    return data === undefined ? <FetchingView /> : <EmptyDataView />;
  };
  // The two permissions work separately: one hands `modify` to the card, the other draws the
  // switch. The switch shows `employee`, which includes the switched value, but passes on `data`,
  // since the comparison above needs the loaded object and not its copy.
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
                <SwitchImage
                  accessibilityLabel="启用"
                  value={employee.enable}
                  valueChange={(enable) => data && setEnabled(data, enable)}
                />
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
