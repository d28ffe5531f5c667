/*
 * Asks for a stall's name and address and saves them through the store. The faults are worked out
 * from `values` at each render, but stay hidden until an edit, a blur or a submit has set
 * `isChecked`. A submit with faults ends before anything is sent. `done` runs after a successful
 * save alone; the form never closes itself, so after a failed one it still holds what was typed.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { FormInputItem } from '@/common/component/form/FormInputItem';
import { onceAtRest } from '@/common/component/form/onceAtRest';
import { Loading } from '@/common/component/loading.screen/Loading';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { AppDispatch } from '@/core/store/types';
import { saveStallName } from './saveStallName';
import { checkStallName, type StallNameValues } from './stallNameRules';

interface StallNameFormProps {
  hint?: string;
  initial: StallNameValues;
  confirmTitle: string;
  dispatch: AppDispatch;
  cancel: () => void;
  /** The stall has its name. */
  done: () => void;
}

const noFaults: StallNameValues = { stallName: '', address: '' };

export function StallNameForm({ hint, initial, confirmTitle, dispatch, cancel, done }: StallNameFormProps) {
  // `initial` counts on the first render; a later one doesn't overwrite what was typed.
  const [values, setValues] = useState(initial);
  const [isChecked, setIsChecked] = useState(false);
  const faults = isChecked ? checkStallName(values) : noFaults;
  const check = () => setIsChecked(true);
  const change = (changed: Partial<StallNameValues>) => {
    setValues({ ...values, ...changed });
    check();
  };

  const submit = async () => {
    check();
    // Checked afresh, as `faults` belongs to the last render: on a first submit it is still
    // `noFaults` and would let an empty name through.
    if (Object.values(checkStallName(values)).some(Boolean)) return;
    const endLoading = Loading.waiting();
    const { stallName, address } = values;
    // Undefined means that nobody touched the address, an empty text that it was cleared. A stall
    // that is asked for its name starts with an empty field even if its address is known, and
    // sending that empty text would wipe the address.
    const isUntouched = address === initial.address;
    const isSaved = await dispatch(saveStallName({ stallName, address: isUntouched ? undefined : address }));
    endLoading();
    if (isSaved) done();
  };

  return (
    <View style={styles.form}>
      {hint && <Text style={styles.hint}>{hint}</Text>}
      <FormInputItem
        nativeId="stallName"
        autoFocus
        showClose
        showBorder
        placeholder="请输入商行名称(必填)"
        value={values.stallName}
        validMessage={faults.stallName}
        onChangeText={(stallName) => change({ stallName })}
        onBlur={() => onceAtRest(check)}
      />
      <FormInputItem
        nativeId="address"
        showClose
        showBorder
        multiline
        numberOfLines={3}
        placeholder="请输入商行地址"
        viewStyle={styles.address}
        value={values.address}
        validMessage={faults.address}
        onChangeText={(address) => change({ address })}
        onBlur={() => onceAtRest(check)}
      />
      <View style={styles.buttons}>
        <BottomButton
          title="取消"
          theme="borderGray"
          borderWidth={2}
          viewStyle={styles.button}
          onPress={cancel}
        />
        <BottomButton title={confirmTitle} viewStyle={styles.button} onPress={submit} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingBottom(32) },
  hint: {
    ...bs.setFont(28),
    ...bs.setMarginBottom(24),
    textAlign: 'center',
    color: color.text_subtitle,
  },
  address: bs.setMarginTop(24),
  buttons: { flexDirection: 'row', justifyContent: 'space-between', ...bs.setMarginTop(32) },
  button: bs.setWidth(256),
});
