/*
 * Lists the people of the stall in sections, narrowed by a search text and a state, and leads on
 * to one of them or to adding another. Enabled and disabled people are two lists in the store;
 * selectEmployees turns them, the text and the state into the sections and the count. The outcome
 * of loading is used only to explain an empty list. Once the people have come, the roles are asked
 * for too, so that the form can find them in the store.
 */
import { useCallback, useMemo, useState } from 'react';
import { SectionList, StyleSheet, Text } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { useListRows } from '@/common/component/listView/ListRow';
import { listWindow } from '@/common/component/listView/listWindow';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { BottomBar } from '@/common/component/page/BottomBar';
import { FetchingView } from '@/common/component/page/FetchingView';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { employeeList, employRoles } from '../employeeActions';
import type { Employee } from '../state';
import { EmployeeRow } from './EmployeeRow';
import { StateBar } from './StateBar';
import { type EmployeeSection, Shown, selectEmployees } from './selectEmployees';

/** The people who work in the stall. */
export function EmployeeManage({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const enabled = useAppSelector(({ employeeManage }) => employeeManage.employeeList);
  const disabled = useAppSelector(({ employeeManage }) => employeeManage.empStopList);
  const [text, setText] = useState('');
  // The page opens with the enabled people only; StateBar switches to the disabled ones or to all.
  const [shown, setShown] = useState<Shown>(Shown.enabled);
  // Asked once, on the first render. A right that changes while the page is open doesn't show or
  // hide the button.
  const [canAdd] = useState(() => checkPermission(Permission.PERMISSION_EMPLOYER_ADD));
  const { data, refusal, load } = useLoad(async () => {
    const result = await dispatch(employeeList());
    // Roles are asked for only after the list has come, and nobody waits for them: however slow
    // they are, the people are shown.
    if (result.code === 200) void dispatch(employRoles());
    return result;
  }, [dispatch]);

  // Selects again only when a list, the text or the state has changed, so other renders keep the
  // same sections.
  const { sections, count } = useMemo(
    () => selectEmployees({ employeeList: enabled, empStopList: disabled }, text, shown),
    [enabled, disabled, text, shown],
  );

  // The initializer runs once, so every render has the same wrapped handler and drawRow stays the
  // same with it. It also keeps the `navigation` of the first render.
  const [open] = useState(() =>
    executeOnce(({ id, stallManager }: Employee) => {
      // The owner's row can be pressed like the others but answers with a toast instead of opening
      // the details.
      if (stallManager) Toast.show('档主账号不支持编辑/停用');
      else navigatorTool.setProps({ navigation }).push('EmployeeDetail', { id });
    }),
  );
  const drawRow = useCallback(
    ({ item }: { item: Employee }) => <EmployeeRow employee={item} onPress={open} />,
    [open],
  );
  const renderItem = useListRows<Employee>(drawRow, undefined, undefined);

  const add = () => navigatorTool.setProps({ navigation }).push('ModifyEmployeeFormPage', { tag: 'add' });

  const drawEmpty = () => {
    // Nobody fits the search, whatever became of the last reload.
    if (enabled.length + disabled.length > 0) return <EmptyDataView />;
    // Reached only when both lists are empty. A refusal goes first, because `data` can be
    // undefined then too and would look like waiting.
    if (refusal) return <RefusalNotice refusal={refusal} load={load} />;
    return data === undefined ? <FetchingView /> : <EmptyDataView />;
  };
  // The list stays in place even when it is empty, so that pulling down can load again after a
  // refusal. Taps on rows work while the keyboard of the search is open.
  return (
    <PageContainer title="人员管理" leftItem={{ layout: 'back' }}>
      <SearchHeader
        placeholderText="搜索人员姓名或手机号"
        changeText={setText}
        onValueChange={() => undefined}
      />
      <StateBar shown={shown} onChange={setShown} />
      <SectionList<Employee, EmployeeSection>
        {...listWindow}
        sections={sections}
        renderItem={renderItem}
        renderSectionHeader={drawHeading}
        stickySectionHeadersEnabled={false}
        keyExtractor={({ id }) => String(id)}
        ItemSeparatorComponent={DividerLine}
        ListHeaderComponent={count > 0 ? <Text style={styles.count}>人员数 {count}</Text> : null}
        ListEmptyComponent={drawEmpty()}
        refreshControl={<PullRefresh refreshing={false} onRefresh={load} />}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      {canAdd && (
        <BottomBar>
          <BottomButton title="添加人员" viewStyle={styles.add} onPress={add} />
        </BottomBar>
      )}
    </PageContainer>
  );
}

/** The owner stands above the letters, without one. */
const drawHeading = ({ section: { title } }: { section: EmployeeSection }) =>
  title.trim() === '' ? null : (
    <Text accessibilityRole="header" style={styles.heading}>
      {title}
    </Text>
  );

/**
 * flexGrow lets the content fill the height of the list, which gives the empty view the whole
 * space.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1 },
  count: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(18),
    ...bs.setFont(26),
    color: color.lightGray999999,
  },
  heading: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(10),
    ...bs.setFont(26),
    color: color.lightGray999999,
  },
  add: { flex: 1 },
});
