import { Permission } from '@/login/permissions/permissionKeys';
import { type Call, requireRight } from '../call';

/** Everybody may see what he has booked himself; other people's shifts need a right of their own. */
export function requireShiftRight(call: Call, employUid: unknown): void {
  if (Number(employUid) !== call.session.personId) {
    requireRight(call, Permission.PERMISSION_CLASSES_COUNT_ENTER);
  }
}
