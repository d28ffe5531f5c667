/*
 * Tells who may sell from a batch, both as a list to choose from and as an answer for the caller.
 * An undefined invoicers list lets everybody sell, while an empty one leaves only the owner.
 */
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import type { Call } from '../call';
import { permissionsOf } from '../demo/roles';
import type { Batch } from '../records';

/**
 * Ownership counts per stall: owning another one doesn't help here.
 */
const isOwner = (call: Call, personId: number): boolean =>
  call.state.people.some(
    (person) =>
      person.personId === personId &&
      person.memberships.some(
        ({ stallId, roles }) => stallId === call.session.stallId && roles.includes('stall_owner'),
      ),
  );

/** Whoever takes orders in the stall, but for the owner: nobody keeps a batch from him. */
export const listInvoicers = ({ state, session }: Call, { invoicers }: Batch) =>
  state.people.flatMap(({ personId, memberships }) =>
    memberships
      .filter(
        ({ stallId, enable, roles }) =>
          stallId === session.stallId &&
          enable &&
          !roles.includes('stall_owner') &&
          permissionsOf(roles).includes(CodeMappingCodePermission[Permission.PERMISSION_HOME_CASH]),
      )
      .map(({ name }) => ({
        personId,
        personName: name,
        check: invoicers === undefined || invoicers.includes(personId),
      })),
  );

/**
 * The owner is asked for separately because listInvoicers leaves him out, so a chosen list needn't
 * contain his id.
 */
export const maySellFrom = (call: Call, { invoicers }: Batch): boolean =>
  invoicers === undefined ||
  invoicers.includes(call.session.personId) ||
  isOwner(call, call.session.personId);
