import { Toast } from '@/base/common/components/VRNToast/Toast';
import { Loading } from '@/common/component/loading.screen/Loading';
import type { AppThunk } from '@/core/store/types';
import type { BluetoothDevice } from '@/platform/bluetooth';
import { ScaleModule } from '@/platform/scale';
import { takeScaleTurn } from '../connectionTurns';
import { changeScaleOpenStatus } from '../deviceSwitches';
import { connectScale, ScaleConfig } from '../ScaleConfig';
import { connectDevice, type DeviceConnection } from './connectDevice';

const scale: DeviceConnection = {
  getStatus: () => ScaleModule.getConnectStatus(),
  connect: connectScale,
  disconnect: () => ScaleModule.disconnect(),
  takeTurn: takeScaleTurn,
  checks: 6,
};

/** Makes a scale of the list the stall's. Only who has tapped it is told how that went. */
export const selectScale =
  (device: BluetoothDevice, showMsg: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const savedId = ScaleConfig.getDevice()?.id;
    const hideLoading = Loading.waiting();
    const isConnected = await connectDevice(scale, device.id, savedId);
    hideLoading();
    if (isConnected) {
      ScaleConfig.updateDevice(device);
      dispatch(changeScaleOpenStatus(true, true));
      if (showMsg) Toast.show('切换蓝牙秤成功');
    } else if (isConnected === false) {
      dispatch(changeScaleOpenStatus(true, false));
      if (showMsg) Toast.show('请检查蓝牙秤设备');
      // Nobody should lose a scale that works by trying one that doesn't.
      if (device.id !== savedId) void dispatch(ScaleConfig.init());
    }
  };

/** The saved scale stays saved while it is off, and comes back with the switch. */
export const switchScale =
  (isOn: boolean): AppThunk =>
  (dispatch) => {
    dispatch(changeScaleOpenStatus(isOn, false));
    const device = ScaleConfig.getDevice();
    if (isOn && device?.id) void dispatch(selectScale(device, false));
    if (!isOn) {
      takeScaleTurn();
      ScaleModule.disconnect();
    }
  };
