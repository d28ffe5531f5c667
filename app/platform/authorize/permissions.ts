import type { PermissionAnswer, PermissionKind, RequestPermission } from './types';

// Only Android has these two questions; elsewhere `AuthorizeModule` tells what is allowed.
export const checkPermissionAnswer = async (_kind: PermissionKind): Promise<PermissionAnswer> => 'granted';

export const requestPermission: RequestPermission = async () => 'granted';
