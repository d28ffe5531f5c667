import { DeviceEventEmitter } from 'react-native';

export interface DeviceEventSubscription {
  remove(): void;
}

/**
 * What each event brings. Whoever owns one enters it beside himself, so that all who send or hear it are checked:
 *
 *     declare module '../platform/deviceEvents' {
 *       interface DeviceEvents {
 *         refreshEditGoodsValid: undefined;
 *         [inputEvent: `inputEvent${string}`]: KeyPayload;
 *       }
 *     }
 *
 * The second form is for names that end with a tag. Nobody has checked what native modules send: it is `unknown`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the events fill it
export interface DeviceEvents {}

type Payload<Name extends keyof DeviceEvents> = undefined extends DeviceEvents[Name]
  ? [payload?: DeviceEvents[Name]]
  : [payload: DeviceEvents[Name]];

/**
 * Events that cross features, and those that native modules send. Listeners run in the order in which they
 * were added, before `emit` returns.
 */
export const deviceEvents = {
  emit<Name extends keyof DeviceEvents>(name: Name, ...[payload]: Payload<Name>): void {
    DeviceEventEmitter.emit(name, payload);
  },
  addListener<Name extends keyof DeviceEvents>(
    name: Name,
    listener: (payload: DeviceEvents[Name]) => void,
  ): DeviceEventSubscription {
    return DeviceEventEmitter.addListener(name, listener);
  },
};
