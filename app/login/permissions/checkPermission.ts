import { configManager } from '../config/configManager';
import { getPermissionList } from './heldPermissionCodes';
import { CodeMappingCodePermission, type PermissionKey } from './permissionKeys';

export function checkPermission(key: PermissionKey): boolean {
  return getPermissionList().includes(CodeMappingCodePermission[key]) || configManager.getIsShouJiJiJianBan();
}

/** The item as a list to spread into a menu, or an empty list. */
export function getItemByPermission<T>(flag: unknown, item: T): NonNullable<T>[] {
  return flag && item ? [item] : [];
}

/** A method that callers give a permission key and that itself receives whether it passed. */
type GuardedMethod<Rest extends unknown[], Result> = (
  permission: PermissionKey | boolean,
  ...rest: Rest
) => Result;

function decorate<Rest extends unknown[], Result>(
  descriptor: TypedPropertyDescriptor<GuardedMethod<Rest, Result>>,
  runsWhenRefused: boolean,
): void {
  const method = descriptor.value;
  if (!method) throw new TypeError('Permission checks guard methods only');
  const guarded = function (this: unknown, permission: PermissionKey | boolean, ...rest: Rest) {
    const passed = typeof permission === 'string' && checkPermission(permission);
    return passed || runsWhenRefused ? method.call(this, passed, ...rest) : undefined;
  };
  // A refused call gives nothing: nothing is drawn, and actions have no result to use.
  descriptor.value = guarded as typeof method;
}

/** The method runs only when the permission passes, with true in place of the key. */
export function checkPowerNoComponent<Rest extends unknown[], Result>(
  _target: object,
  _name: string | symbol,
  descriptor: TypedPropertyDescriptor<GuardedMethod<Rest, Result>>,
): void {
  decorate(descriptor, false);
}

/** The method always runs, with the check's answer in place of the key. */
export function checkPowerComponent<Rest extends unknown[], Result>(
  _target: object,
  _name: string | symbol,
  descriptor: TypedPropertyDescriptor<GuardedMethod<Rest, Result>>,
): void {
  decorate(descriptor, true);
}
