/*
 * Turns the Bluetooth devices that are found into rows of scales. A tap on a row runs selectScale
 * inside duringChoice, which pauses the status checks until the choice is settled, and a refresh
 * starts a new search.
 */
import { img } from '@/common/resources/images';
import { scaleDeviceName, scaleTypeConst } from '@/core/constants';
import { useAppDispatch } from '@/core/store/hooks';
import type { BluetoothDevice } from '@/platform/bluetooth';
import { ScaleModule } from '@/platform/scale';
import { ScaleConfig } from '../ScaleConfig';
import { DeviceList } from './DeviceList';
import { selectScale } from './selectScale';
import { useDeviceStatus } from './useDeviceStatus';
import { useFoundDevices } from './useFoundDevices';

/**
 * A device without a name gives undefined and is dropped. Only the device's name is upper-cased,
 * so scaleDeviceName has to be in capitals to match.
 */
const isScale = ({ name }: BluetoothDevice) => name?.toUpperCase().includes(scaleDeviceName);

/** The scales near the phone; a tap makes one the stall's. */
export function ScaleListView() {
  const dispatch = useAppDispatch();
  // The functions are passed as they are because the hooks' effects depend on them: an arrow
  // written here would be new on each render and restart the search.
  const { devices, findAgain } = useFoundDevices(ScaleModule.findDevices, ScaleConfig.getDevice);
  const { isConnected, duringChoice } = useDeviceStatus(ScaleModule.getConnectStatus);
  // The status doesn't tell which scale is connected, so the row also has to carry the saved id to
  // be marked.
  const savedId = ScaleConfig.getDevice()?.id;
  return (
    <DeviceList
      rows={devices.filter(isScale).map((device) => ({
        key: device.id,
        name: device.name,
        isConnected: isConnected && device.id === savedId,
        device: { type: scaleTypeConst.defaultTypeZZB, ...device },
      }))}
      connectedIcon={img.iconBlueTooth}
      onSelect={(device) => duringChoice(dispatch(selectScale(device, true)))}
      onRefresh={findAgain}
    />
  );
}
