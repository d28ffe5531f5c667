/*
 * Tells whether the camera and the photo album may be used. An answer from the native module
 * decides; where the module, its method or its answer is missing, the permissions of
 * expo-image-picker are checked and, if need be, requested.
 */
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { nativeModule } from '../nativeModule';
import type { AuthorizeAnswer, AuthorizeModuleType } from './types';

export { requestPermission } from './permissions';
export type { AuthorizeAnswer, PermissionAnswer, PermissionKind } from './types';

interface LibraryAnswer {
  granted: boolean;
  canAskAgain: boolean;
}

const native = () => nativeModule<AuthorizeModuleType>('AuthorizeModule');

/** The first use asks the person; afterwards the kept answer holds. */
async function answer(
  check: () => Promise<LibraryAnswer>,
  request: () => Promise<LibraryAnswer>,
): Promise<AuthorizeAnswer> {
  const known = await check();
  if (known.granted) return 1;
  // Where the system would not ask again, the answer is 0 without a request.
  return known.canAskAgain && (await request()).granted ? 1 : 0;
}

export const AuthorizeModule: AuthorizeModuleType = {
  async isCameraAuthorized() {
    const given = await native()?.isCameraAuthorized?.();
    // Only null or undefined leads on to the picker: a 0 is a refusal and stands.
    return given ?? answer(getCameraPermissionsAsync, requestCameraPermissionsAsync);
  },
  async isAlbumReadAuthorized() {
    const given = await native()?.isAlbumReadAuthorized?.();
    return given ?? answer(getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync);
  },
};
