import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RoundButton } from '@/common/component/button/VRNButton';
import { AddonTextInput } from '@/common/component/form/AddonTextInput';
import { bs } from '@/common/style/bs';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { systemAlert } from '@/platform/systemAlert';
import { fieldLook } from './fieldLook';

/** These talk to the production servers, and nobody may lead their requests elsewhere. */
const productionEnvironments = ['portal', 'store'];

export const canChangeServer = (): boolean => !productionEnvironments.includes(appBaseConfigInfo.envName);

/** For testers: sends the requests of the main service to another machine until the app ends. */
export function ServerAddressBox() {
  const [ip, setIp] = useState('');
  const change = () => {
    if (!ip) return;
    appBaseConfigInfo.customServiceUrl = ip;
    systemAlert('修改成功');
  };
  return (
    <AddonTextInput
      {...fieldLook}
      placeholder="请输入IP地址"
      maxLength={16}
      value={ip}
      onValueChange={setIp}
      addonAfter={<RoundButton title="修改" style={styles.button} onPress={change} />}
    />
  );
}

const styles = StyleSheet.create({
  button: { ...bs.setHeight(56), ...bs.setPaddingHorizontal(28), ...bs.setBorderRadius(28) },
});
