import { useAppSelector } from '@/core/store/hooks';
import { checkPermission } from '@/login/permissions/checkPermission';
import type { PermissionKey } from '@/login/permissions/permissionKeys';

/** Whether the person may do it. What is drawn follows when the permissions change. */
export const usePermission = (key: PermissionKey): boolean => useAppSelector(() => checkPermission(key));
