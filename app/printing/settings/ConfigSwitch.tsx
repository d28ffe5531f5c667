import { useState } from 'react';
import { Loading } from '@/common/component/loading.screen/Loading';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { useAppDispatch } from '@/core/store/hooks';
import { updateConfig } from '@/login/baseDataActions';
import { fetchConfig } from '@/login/configActions';

interface ConfigSwitchProps {
  /** The entry of the stall's configuration that it turns. */
  configKey: string;
  initial: boolean;
  accessibilityLabel: string;
}

/** A switch of the whole stall. It turns at once, and back if the backend refuses. */
export function ConfigSwitch({ configKey, initial, accessibilityLabel }: ConfigSwitchProps) {
  const dispatch = useAppDispatch();
  const [isOn, setIsOn] = useState(initial);
  const turn = async (next: boolean) => {
    setIsOn(next);
    const hideLoading = Loading.waiting();
    const result = await updateConfig(configKey, String(next));
    hideLoading();
    if (result.code === 200) {
      // What prints reads the stall's configuration.
      void dispatch(fetchConfig());
    } else {
      setIsOn(!next);
    }
  };
  return <SwitchImage accessibilityLabel={accessibilityLabel} value={isOn} valueChange={turn} />;
}
