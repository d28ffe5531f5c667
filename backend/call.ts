import {
  CodeMappingCodePermission,
  Permission,
  type PermissionKey,
} from '@/login/permissions/permissionKeys';
import type { Books } from './books';
import { type Membership, MINIMAL_EDITION, type Person, type Stall } from './demo/people';
import { permissionsOf } from './demo/roles';
import type { StallConfiguration } from './demo/stallConfiguration';
import { openBooks } from './openBooks';
import { badInput, type JsonRecord, Refusal } from './protocol';
import type { Buyer } from './records';
import type { BackendState, Session } from './state';

/** One request, checked and parsed, as the endpoint functions see it. */
export interface Call {
  state: BackendState;
  now: number;
  /** The caller's session. Endpoints that are open to everybody must not read it. */
  session: Session;
  body: JsonRecord;
  query: Record<string, string>;
  /** The path segments behind the endpoint's own path, decoded. */
  segments: string[];
  idempotentToken: string;
  /** Where the caller reaches the backend. */
  origin: string;
  /** The uploaded file of a multipart request. */
  file?: Blob;
}

/** Who may ask: anybody before a login, everybody of the stall, or whoever holds the permission, or one of several. */
export type Right = 'beforeLogin' | 'everybody' | PermissionKey | readonly PermissionKey[];

/** Those who sell and those who keep the buyers see them, with what they owe. */
export const seesBuyers = [
  Permission.PERMISSION_HOME_CASH,
  Permission.PERMISSION_BUYER_MANAGER,
] satisfies Right;

export interface Endpoint {
  right: Right;
  /** Answers the envelope's data, or throws a `Refusal`. A `Response` goes out as it is. */
  answer: (call: Call) => unknown;
  /** The data goes out encrypted. */
  encrypted?: true;
  /** Asked for by its address alone, without headers: the token in the query is the login. */
  isOpenedByAddress?: true;
}

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
/** Endpoints by "METHOD service path"; a path that ends in "/*" takes the values behind it as segments. */
export type Routes = Record<`${Method} ${'main' | 'saas' | 'print'} ${string}`, Endpoint>;

// What the endpoints of every feature ask of a call.

export const booksOf = ({ state, session, now }: Call): Books => openBooks(state, session.stallId, now);

export function stallRecord({ state }: Call, stallId: number): Stall {
  const stall = state.stalls.find((candidate) => candidate.id === stallId);
  if (!stall) throw new Refusal(10004, '商行不存在');
  return stall;
}

export function configuration({ state, session }: Call): StallConfiguration {
  const found = state.configurations.get(session.stallId);
  if (!found) throw new Refusal(10004, '商行不存在');
  return found;
}

export const payMethodName = (call: Call, code: unknown): string =>
  configuration(call).payMethodConfigList.find(({ payMethod }) => payMethod === code)?.description ?? '其他';

/** Somebody who works in the caller's stall, or did. */
export function findPerson({ state, session }: Call, personId: number) {
  const person = state.people.find((candidate) => candidate.personId === personId);
  const name = person?.memberships.find(({ stallId }) => stallId === session.stallId)?.name;
  return person && name !== undefined ? { personId, name, phone: person.phone } : undefined;
}

export function currentPerson({ state, session }: Call): Person {
  const person = state.people.find(({ personId }) => personId === session.personId);
  if (!person) throw new Refusal(401, '登录已失效，请重新登录', 401);
  return person;
}

/** The place of a person who may log in to a stall. */
export function membership(person: Person, stallId: number): Membership {
  const found = person.memberships.find((candidate) => candidate.stallId === stallId && candidate.enable);
  if (!found) throw new Refusal(9005, '您没有该商行的登录权限');
  return found;
}

export const runsMinimalEdition = (call: Call): boolean =>
  stallRecord(call, call.session.stallId).type === MINIMAL_EDITION;

/** The stall's administrator has contracts and an account to give up, but for the phone minimal edition. */
export const runsFullStall = (call: Call): boolean =>
  membership(currentPerson(call), call.session.stallId).accountType === 1 && !runsMinimalEdition(call);

/** In the phone minimal edition everybody may do everything. */
export const hasPermission = (call: Call, key: PermissionKey): boolean =>
  runsMinimalEdition(call) ||
  permissionsOf(membership(currentPerson(call), call.session.stallId).roles).includes(
    CodeMappingCodePermission[key],
  );

function isAllowed(call: Call, right: Right): boolean {
  if (right === 'beforeLogin' || right === 'everybody') return true;
  return typeof right === 'string'
    ? hasPermission(call, right)
    : right.some((key) => hasPermission(call, key));
}

/** Every request goes through here with the right of its endpoint. Some need another one for what they bring. */
export function requireRight(call: Call, right: Right): void {
  if (!isAllowed(call, right)) throw new Refusal(403, '无操作权限，请重新登录刷新权限', 403);
}

/** The buyer of a cart; nobody in particular has the id 0. */
export function findBuyer(call: Call, buyerUid: unknown): Buyer | undefined {
  const id = Number(buyerUid);
  if (!id) return undefined;
  const buyer = booksOf(call).buyersById.get(id);
  if (!buyer) throw badInput('买家不存在');
  return buyer;
}
