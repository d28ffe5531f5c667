/*
 * Lets a person close the account with a code sent to the phone. The button of the code field runs
 * `sendCode`; a code of full length enables the bottom button, which asks once more before
 * `cancelAccount` sends the request. Success ends in a logout, while a refusal leaves the page and
 * the typed code as they are.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { BottomButton } from '@/common/component/button/VRNButton';
import { AddonTextInput, type AddonTextInputHandle } from '@/common/component/form/AddonTextInput';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { useAppDispatch } from '@/core/store/hooks';
import { SmsCodeButton } from '@/login/components/SmsCodeButton';
import { takeLoginTicket } from '@/login/loginTicket';
import { logOut } from '@/login/logOut';
import { readSmsCode, SMS_CODE_LENGTH } from '@/login/smsCode';
import { UserInfoManager } from '@/login/UserInfoManager';
import { maskPhone } from './maskPhone';

/** Where a person gives up the account of the own phone number. */
export function CancelAccount() {
  const dispatch = useAppDispatch();
  // Comes from the login and can't be edited here; the same number gets the code, goes into the
  // closing request and is shown masked.
  const phone = UserInfoManager.getInstance().getPhone();
  // Holds what `readSmsCode` leaves of the input, so its length can be compared with
  // `SMS_CODE_LENGTH` directly.
  const [code, setCode] = useState('');
  const [isCodeSent, setIsCodeSent] = useState(false);
  const codeField = useRef<AddonTextInputHandle>(null);
  // `isSending` is true while the closing request runs and blocks the swipe back for that time.
  const { send, isSending } = useSending();

  const sendCode = async () => {
    const result = await apiService.disableStallSmsSend(phone);
    // The false tells the code button that nothing was sent; `isCodeSent` keeps its value, so
    // after a first failure the button can be pressed anew.
    if (result.code !== 200) return false;
    // Moves the cursor to the field after the first code only. `isCodeSent` is still the value
    // from before this sending, which is why the check stands ahead of the setter.
    if (!isCodeSent) codeField.current?.inputAutoFocus();
    setIsCodeSent(true);
    return true;
  };

  const cancelAccount = () =>
    send(async () => {
      // Taken before the wait and asked after it: an answer that arrives when another login has
      // begun must not log that one out.
      const isSameLogin = takeLoginTicket();
      const result = await apiService.disableStall(phone, code);
      // Runs even if the page has been left meanwhile, since it touches the store and no state of
      // this component.
      if (result.code === 200 && isSameLogin()) dispatch(logOut('cancelAccount'));
    });

  // The step between button and request. Nothing is sent until the dialog is confirmed, and
  // cancelling it keeps the code.
  const askToCancel = () => {
    // Takes the focus from the field before the dialog opens, so that the keyboard doesn't stay up
    // with it.
    codeField.current?.inputAutoBlur();
    Modal.showConfirmModal({
      title: '确定要注销此账号？',
      message: '注销后，此账号将无法登录使用，如需继续使用可联系客服申请恢复',
      confirmTheme: 'danger',
      pressConfirm: cancelAccount,
    });
  };

  return (
    <PageContainer title="注销账号" leftItem={{ layout: 'back' }} blockSideslipBack={isSending}>
      <View style={styles.page}>
        <View style={styles.warning}>
          <Image source={img.tipOrange} style={styles.tip} />
          <Text style={styles.warningText}>注销账号后将无法登录使用，请谨慎注销</Text>
        </View>
        <Text style={styles.phone}>{maskPhone(phone)}</Text>
        <View style={styles.form}>
          <AddonTextInput
            ref={codeField}
            placeholder="请输入验证码"
            autoComplete="one-time-code"
            keyboardType="numeric"
            font={32}
            paddingHorizontal={0}
            hideBackGroundBorder
            borderBottomColor={color.border_common}
            style={styles.field}
            value={code}
            onValueChange={(text) => setCode(readSmsCode(text))}
            addonAfter={<SmsCodeButton phone={phone} sendStatus={isCodeSent} sendCode={sendCode} />}
          />
          <BottomButton
            title="确定注销"
            disable={code.length !== SMS_CODE_LENGTH}
            style={styles.button}
            onPress={askToCancel}
          />
        </View>
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_white_common },
  warning: {
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(20),
    backgroundColor: color.tipTextAreaBackgroudOrange,
  },
  tip: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(12) },
  warningText: { ...bs.setFont(26), flex: 1, color: color.tipTextOrangeColor },
  phone: {
    ...bs.setMarginTop(88),
    ...bs.setFont(48),
    fontWeight: '700',
    textAlign: 'center',
    color: color.text_normal_black,
  },
  form: { ...bs.setPaddingHorizontal(48), ...bs.setPaddingTop(64) },
  field: { backgroundColor: 'transparent' },
  button: bs.setMarginTop(64),
});
