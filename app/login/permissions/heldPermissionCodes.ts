/**
 * The menu codes of what the logged-in person may do. They stand in a module of their own because both the
 * login, which fills the list, and the checks, which need the login, reach for it.
 */
let held: readonly string[] = [];

/** Anything but an array empties the list. */
export function resetPermissionList(codes: unknown): void {
  held = Array.isArray(codes) ? [...codes] : [];
}

export function addPermission(codes: readonly string[]): void {
  resetPermissionList(codes);
}

export function cleanPermission(): void {
  resetPermissionList([]);
}

export function getPermissionList(): readonly string[] {
  return held;
}
