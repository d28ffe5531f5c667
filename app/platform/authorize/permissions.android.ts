import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import type { PermissionAnswer, PermissionKind, RequestPermission } from './types';

const permissions: Record<PermissionKind, Permission> = {
  camera: PermissionsAndroid.PERMISSIONS.CAMERA,
  savePictures: PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE,
};

/** From Android 10 on an app saves its pictures without asking, and a request would always be refused. */
const lastVersionThatAsksBeforeSaving = 28;

const needsNoQuestion = (kind: PermissionKind) =>
  kind === 'savePictures' && Number(Platform.Version) > lastVersionThatAsksBeforeSaving;

// Android tells only in the answer to a request that it won't ask again, so the answer is kept.
const refusedForGood = new Set<PermissionKind>();

export async function checkPermissionAnswer(kind: PermissionKind): Promise<PermissionAnswer> {
  if (needsNoQuestion(kind) || (await PermissionsAndroid.check(permissions[kind]))) return 'granted';
  return refusedForGood.has(kind) ? 'never_ask_again' : 'denied';
}

export const requestPermission: RequestPermission = async (kind) => {
  if (needsNoQuestion(kind)) return 'granted';
  const answer = await PermissionsAndroid.request(permissions[kind]);
  if (answer === 'never_ask_again') refusedForGood.add(kind);
  else refusedForGood.delete(kind);
  return answer;
};
