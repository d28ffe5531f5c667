import type { AuthorizeModuleType, RequestPermission } from './types';

export type { AuthorizeAnswer, PermissionAnswer, PermissionKind } from './types';

// The browser asks by itself when a picture is taken or chosen.
export const AuthorizeModule: AuthorizeModuleType = {
  isCameraAuthorized: async () => 1,
  isAlbumReadAuthorized: async () => 1,
};

export const requestPermission: RequestPermission = async () => 'granted';
