/*
 * Shows the figures of one shift and, while it is open, the bar for handing it over. The route's
 * params give the first selection, and `useShiftFigures` loads what belongs to it. A press on 交账
 * passes the memo check and, unless that was skipped knowingly, a confirmation before the
 * hand-over is booked. Its id then becomes the new selection, so the same page goes on with the
 * closed shift and the bar disappears. While the booking is under way, the page can't be left.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Id } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { configManager } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import type { ClassesCountDataModel, DutyOperateItem } from '../shift/ClassesCountDataModel';
import { type ClosedShift, isOpenShift, type OpenShift, readSelection } from '../shift/ShiftSelection';
import { ShiftStatistics } from '../shift/ShiftStatistics';
import { useShiftFigures } from '../shift/useShiftFigures';
import { CheckMemoButton } from './CheckMemoButton';
import { bookHandOver, needsHelp } from './handOver';
import { ShiftHead } from './ShiftHead';

/**
 * Adds this page to the shared route table, from which `ScreenProps` takes the type of
 * `route.params`.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    EmployeeClassesDetail: OpenShift | ClosedShift;
  }
}

/**
 * The permission alone isn't enough: the shift must be the user's own, or belong to somebody who
 * can't hand over himself.
 */
const mayHandOver = (model: ClassesCountDataModel, employUid: Id) =>
  checkPermission(Permission.PERMISSION_HAND_ACCOUNT) &&
  (isSameKey(employUid, UserInfoManager.getInstance().getPersonId()) || needsHelp(model));

/** The figures of one employee's shift. While it is open, this is where it is handed over. */
export function EmployeeClassesDetail(props: ScreenProps<'EmployeeClassesDetail'>) {
  const { navigation, route } = props;
  const { selection, show, data, refusal, load } = useShiftFigures(readSelection(route.params));
  // Read once, on opening, so a setting that changes meanwhile doesn't swap the button for the
  // text under the user's finger.
  const [isByHand] = useState(() => configManager.getEnable_hand_acc_by_manual());
  /** The shift that was handed over here. */
  const [closed, setClosed] = useState<DutyOperateItem>();
  const { send, isSending } = useSending();

  // Judged by the selection and not by the figures, which may still be those from before the
  // hand-over.
  const isOnDuty = isOpenShift(selection);
  // Its own figures may not have come yet: the pages behind those on show must ask for it all the same.
  const model =
    data && closed && data.dutyOperateList.length === 0 ? { ...data, dutyOperateList: [closed] } : data;

  // Books the hand-over and moves the page on to the closed shift. `open` is the model from the
  // time of the press, so its start time names the shift even if other figures arrive meanwhile.
  const handAccounts = async (open: ClassesCountDataModel, { employUid }: OpenShift) => {
    const { startTime, employName = '' } = open;
    const reply = await bookHandOver(open, employUid, () => Toast.show('交账成功'));
    // Refused or without an answer: the selection stays open, so the user can press 交账 again.
    if (reply.code !== 200) return;
    const handId = reply.data;
    // The answer may come without an id. There is then no closed shift to select, and the current
    // selection is loaded again.
    if (handId) {
      // Has to come before `show`: if the new figures are refused, the model already has this
      // entry for the name and for the pages behind. `handTime` is 0 because the answer brings
      // nothing but the id.
      setClosed({ handId, employUid, personName: employName, startTime, handTime: 0 });
      await show({ handId, employUid });
    } else await load();
  };

  // `isAnyway` is true after 直接交账. The user has then already decided on a question, so a second
  // one is left out.
  const checkHandAccounts = (isAnyway: boolean) => {
    umAnalyticOnEvent('classes__hand-accounts__click');
    if (!model || !isOpenShift(selection)) return;
    // Goes through `send`, whose `isSending` keeps the back button and the side swipe from closing
    // the page in the middle of a booking.
    const start = () => void send(() => handAccounts(model, selection));
    if (isAnyway) start();
    else Modal.showConfirmModal({ message: '确定要交账吗？', pressConfirm: start });
  };

  return (
    <PageContainer
      title="员工班次概况"
      showBottomLine
      leftItem={{ layout: 'back', onPress: () => !isSending() && navigatorTool.close(props) }}
      blockSideslipBack={isSending}
      loading={!data && !refusal}
    >
      {!model && refusal && <RefusalNotice refusal={refusal} load={load} />}
      {model && (
        <ShiftStatistics model={model} selection={selection} navigation={navigation}>
          <ShiftHead model={model} isOnDuty={isOnDuty} />
        </ShiftStatistics>
      )}
      {model && isOpenShift(selection) && mayHandOver(model, selection.employUid) && (
        <BottomBar>
          {isByHand ? (
            <CheckMemoButton
              navigation={navigation}
              skipTitle="直接交账"
              skipCheck={needsHelp(model)}
              onClick={checkHandAccounts}
            >
              {(press) => <BottomButton title="交账" viewStyle={styles.button} onPress={press} />}
            </CheckMemoButton>
          ) : (
            <Text style={styles.automatic}>将于21:30自动交账</Text>
          )}
        </BottomBar>
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  automatic: {
    ...bs.setFont(30),
    flex: 1,
    lineHeight: bs.setHeight(80).height,
    textAlign: 'center',
    color: color.text_subtitle,
  },
});
