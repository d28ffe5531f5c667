/*
 * Loads the staff of a batch and lets the user tick who may sell from it. The form keeps only the
 * ids whose box was changed; what is shown is worked out from them and the loaded list. Saving
 * passes the shown list to `saveChanges`, whose resulting list `save` sends as the ids of all who
 * are ticked. The page closes after a successful reply.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import type { SaveChanges } from '@/common/component/form/saveChanges';
import { EmptyView } from '@/common/component/listView/EmptyView';
import { useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Id } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { type Invoicer, requestAssignInvoicer, requestGetInvoicerList } from '../requests';

/**
 * Has to be a real boolean, because it is compared with `!==` and `===` below. An absent `check`
 * compared with false would otherwise count as different and show a tick.
 */
const isChecked = ({ check }: Invoicer): boolean => Boolean(check);
const TITLE = '设置开票员工';

interface ChoiceProps {
  name: string;
  isCheck: boolean;
  onPress: () => void;
}

/**
 * The row and its box get the same `onPress`, so either can be pressed.
 */
const Choice = ({ name, isCheck, onPress }: ChoiceProps) => (
  <DimPressArea accessibilityLabel={name} style={styles.row} onPress={onPress}>
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <SquareCheckBox isCheck={isCheck} onPress={onPress} />
  </DimPressArea>
);

/** Chooses who may sell from a batch. */
export function AssignInvoicer(props: ScreenProps<'AssignInvoicer'>) {
  const { batchId } = props.route.params;
  return (
    <LoadedForm title={TITLE} request={() => requestGetInvoicerList(batchId)}>
      {(invoicers, _load, saveChanges) => <InvoicerForm {...props} {...{ invoicers, saveChanges }} />}
    </LoadedForm>
  );
}

interface InvoicerFormProps extends ScreenProps<'AssignInvoicer'> {
  invoicers: Invoicer[];
  saveChanges: SaveChanges<Invoicer[]>;
}

function InvoicerForm({ invoicers, saveChanges, ...props }: InvoicerFormProps) {
  const { batchId } = props.route.params;
  /** Those whose box was changed. */
  const [changed, setChanged] = useState<ReadonlySet<Id>>(new Set());
  const { send, isSending } = useSending();

  // A change flips the stored value: ticked and changed gives unticked, unticked and changed gives
  // ticked, and an unchanged box shows what is stored.
  const shown = invoicers.map((one) => ({ ...one, check: isChecked(one) !== changed.has(one.personId) }));
  // `every` is true for an empty list as well, but then `EmptyView` is drawn and no box uses it.
  const isAll = shown.every(isChecked);
  // Flips each given person. The box for everybody passes those whose tick equals `isAll`: with
  // on, off, off it is false, so the last two are turned on; once all are on, all are turned off.
  const turn = (turned: readonly Invoicer[]) =>
    setChanged((before) => {
      // A copy, because React skips the redraw if it gets the same set back.
      const after = new Set(before);
      // `delete` returns false if the id wasn't there, and only then is it added. Turning a box
      // twice thus leaves no change behind, and leaving doesn't ask.
      for (const { personId } of turned) if (!after.delete(personId)) after.add(personId);
      return after;
    });

  const leave = () => navigatorTool.close(props);
  /** Asks before changes are dropped; false if there are none. */
  const keepsPage = (): boolean => {
    // While saving the page stays without a question, as `save` closes it itself on success.
    if (isSending()) return true;
    // False lets the back button go on to `leave`.
    if (changed.size === 0) return false;
    Modal.showConfirmModal({ message: '是否放弃本批次修改？', pressConfirm: leave });
    return true;
  };
  // `assigned` comes from `saveChanges` and can differ from `shown`, as when a colleague has saved
  // meanwhile. The ids must be taken from it, since the request names everybody who is allowed.
  const save = async (assigned: Invoicer[]) => {
    const personIds = assigned.filter(isChecked).map(({ personId }) => personId);
    const reply = await requestAssignInvoicer(batchId, personIds);
    // Any other code leaves the page open with `changed` intact, so the user can try again. The
    // reply goes back to `saveChanges` in both cases.
    if (reply.code === 200) {
      leave();
      Toast.show('已保存');
    }
    return reply;
  };
  const submit = () =>
    void saveChanges({
      entered: shown,
      // As text, so an id that comes once as 5 and once as '5' names the same person.
      rowKey: ({ personId }) => String(personId),
      // A box has two sides: nobody can have turned it to a third one.
      describe: () => undefined,
      send,
      save,
    });

  return (
    <PageContainer
      title={TITLE}
      showBottomLine
      leftItem={{ layout: 'back', onPress: () => keepsPage() || leave() }}
      blockSideslipBack={keepsPage}
    >
      {shown.length === 0 ? (
        <EmptyView />
      ) : (
        <>
          <ScrollView style={styles.list}>
            <Choice
              name="允许所有人"
              isCheck={isAll}
              onPress={() => turn(shown.filter((one) => isChecked(one) === isAll))}
            />
            {shown.map((one) => (
              <Choice
                key={one.personId}
                name={one.personName}
                isCheck={isChecked(one)}
                onPress={() => turn([one])}
              />
            ))}
          </ScrollView>
          <BottomBar>
            <BottomButton title="确定" viewStyle={styles.foot} style={styles.button} onPress={submit} />
          </BottomBar>
        </>
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setHeight(112),
    ...bs.setPaddingHorizontal(32),
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  name: { ...f.hb3, flex: 1, fontWeight: 'bold', color: color.text_main_color },
  foot: { flex: 1 },
  button: bs.setHeight(88),
});
