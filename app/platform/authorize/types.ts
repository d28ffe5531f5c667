/** Answers of the platform's permission checks; anything but "granted" counts as refused. */
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** 1 means allowed. */
export type AuthorizeAnswer = 0 | 1;

export interface AuthorizeModuleType {
  isCameraAuthorized(): Promise<AuthorizeAnswer>;
  isAlbumReadAuthorized(): Promise<AuthorizeAnswer>;
}

export type PermissionKind = 'camera' | 'savePictures';

/** Shows the platform's own question, where the answer isn't known yet. */
export type RequestPermission = (kind: PermissionKind) => Promise<PermissionAnswer>;
