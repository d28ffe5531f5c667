import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KeyboardAwareLayer } from '@/base/common/components/VRNDialog/KeyboardAwareLayer';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { AddonTextInput, type AddonTextInputHandle } from '@/common/component/form/AddonTextInput';
import { ClearButton } from '@/common/component/form/ClearButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { check } from '@/core/check';
import { executeOnce } from '@/core/executeOnce';
import { readPhone } from '@/core/readPhone';
import { useAppSelector } from '@/core/store/hooks';
import { storage } from '@/platform/storage';
import { appActionTypes } from '../appActionTypes';
import { readSmsCode, SMS_CODE_LENGTH } from '../smsCode';
import { AgreementRow } from './AgreementRow';
import { Brand } from './Brand';
import { fieldLook } from './fieldLook';
import { LoginButton } from './LoginButton';
import { SelectStallView } from './SelectStallView';
import { canChangeServer, ServerAddressBox } from './ServerAddressBox';
import { SmsCodeButton } from './SmsCodeButton';
import { useLoginNotices } from './useLoginNotices';
import { type LoginParams, useLoginRequests } from './useLoginRequests';

export interface LoginFormProps {
  checkPrivacy: boolean;
  /** Logs in when the person has agreed, else asks for the consent. */
  loginOnPress: (params: LoginParams, callback: () => void) => void;
  privacyOnPress: () => void;
  policyOnPress: () => void;
  updateCheckPrivactyStatus: (state: boolean) => void;
  openPrivactyModal: () => void;
  cleanNoPermissionRemind: () => void;
}

const TAPS_TO_SERVER_BOX = 3;

function lastPhone(): string {
  const stored = storage.getText(appActionTypes.STORAGE_KEY_PHONE) ?? '';
  return stored.trim() ? stored : '';
}

export function LoginForm({
  checkPrivacy,
  loginOnPress,
  privacyOnPress,
  policyOnPress,
  updateCheckPrivactyStatus,
  openPrivactyModal,
  cleanNoPermissionRemind,
}: LoginFormProps) {
  const [phone, setPhone] = useState(lastPhone);
  const [code, setCode] = useState('');
  const [isOnPhone, setIsOnPhone] = useState(false);
  const [sendStatus, setSendStatus] = useState(false);
  const [touchIconCount, setTouchIconCount] = useState(0);
  const phoneField = useRef<AddonTextInputHandle>(null);
  const codeField = useRef<AddonTextInputHandle>(null);
  const once = useState(() => executeOnce((run: () => void) => run()))[0];

  useLoginNotices(cleanNoPermissionRemind);
  const loginState = useAppSelector((state) => state.user.loginState);
  const { requestCode, lookUpStalls, isLookingUp, choice, selectStall, closeChoice } =
    useLoginRequests(loginOnPress);

  const visible = check.isPhoneNumber(phone) && code.length === SMS_CODE_LENGTH;

  const checkPhone = () => {
    if (check.isPhoneNumber(phone)) return true;
    Toast.show(phone === '' ? '手机号不得为空' : '请输入正确的手机号');
    return false;
  };

  const sendCode = async () => {
    const isSent = await requestCode(phone);
    if (isSent) {
      setSendStatus(true);
      codeField.current?.inputAutoFocus();
    }
    return isSent;
  };

  const pressLogin = () => {
    phoneField.current?.inputAutoBlur();
    codeField.current?.inputAutoBlur();
    setIsOnPhone(false);
    // The guard is for requests only: whoever agrees quickly must not find the button dead.
    if (checkPrivacy) once(() => lookUpStalls(phone, code));
    else openPrivactyModal();
  };

  const openLink = (open: () => void) => () => {
    setIsOnPhone(false);
    open();
  };

  if (choice) {
    const goBack = () => {
      closeChoice();
      setCode('');
    };
    return <SelectStallView stallList={choice.stallList} selectStall={selectStall} goBack={goBack} />;
  }

  return (
    <KeyboardAwareLayer extraHeight={roomForButton} style={styles.layer}>
      <View style={styles.form}>
        <Brand onPress={() => setTouchIconCount((count) => count + 1)} />
        <Text style={styles.hint}>未注册手机号验证后即可完成注册</Text>
        {touchIconCount >= TAPS_TO_SERVER_BOX && canChangeServer() && <ServerAddressBox />}
        <AddonTextInput
          {...fieldLook}
          ref={phoneField}
          placeholder="请输入手机号"
          autoComplete="tel"
          value={phone}
          onValueChange={(text) => setPhone((before) => readPhone(text, before))}
          onFocus={() => setIsOnPhone(true)}
          onSubmitEditing={() => codeField.current?.inputAutoFocus()}
          addonAfter={isOnPhone && phone !== '' && <ClearButton onClick={() => setPhone('')} />}
        />
        <AddonTextInput
          {...fieldLook}
          ref={codeField}
          placeholder="请输入验证码"
          autoComplete="one-time-code"
          value={code}
          onValueChange={(text) => setCode(readSmsCode(text))}
          onFocus={() => setIsOnPhone(false)}
          onSubmitEditing={() => visible && pressLogin()}
          addonAfter={
            <SmsCodeButton phone={phone} mayAsk={checkPhone} sendStatus={sendStatus} sendCode={sendCode} />
          }
        />
        <View style={styles.button}>
          <LoginButton visible={visible} isBusy={isLookingUp || loginState === true} onPress={pressLogin} />
        </View>
        <AgreementRow
          checkPrivacy={checkPrivacy}
          updateCheckPrivactyStatus={updateCheckPrivactyStatus}
          privacyOnPress={openLink(privacyOnPress)}
          policyOnPress={openLink(policyOnPress)}
        />
      </View>
    </KeyboardAwareLayer>
  );
}

/** Points that stay free under the focused field, so that the keyboard leaves the login button in sight. */
const roomForButton = bs.setHeight(300).height;

const styles = StyleSheet.create({
  layer: { flex: 1 },
  form: { flex: 1, alignItems: 'center' },
  hint: {
    ...bs.setMarginTop(16),
    ...bs.setMarginBottom(56),
    ...bs.setFont(26),
    color: color.text_subtitle,
  },
  button: { ...bs.setMarginTop(40), ...bs.setMarginBottom(16) },
});
