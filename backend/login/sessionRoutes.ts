/*
 * Logs people in by phone number and SMS code and keeps the sessions that carry them afterwards.
 * Asking for a code, listing the stalls and logging in are separate calls, and the code outlives
 * the listing because the login is what deletes it. Login, renewal by token and switching stalls
 * all end in openSession, which stores a session under a random token. The other routes end a
 * session, list stalls, record app events or hand out idempotency tokens.
 */
import { randomUUID } from 'node:crypto';
import { RefusalCode } from '@/core/http/RefusalCode';
import { type Call, currentPerson, membership, type Routes, stallRecord } from '../call';
import type { Person } from '../demo/people';
import { permissionsOf } from '../demo/roles';
import { Refusal, text, whole } from '../protocol';
import { checkSmsCode, sendSmsCode } from './smsCodes';

/**
 * 30 days in milliseconds, the unit of call.now.
 */
const SESSION_LIFETIME = 30 * 86_400_000;

/** Whoever may log in with this phone number, or could until the account was given up. */
function findPerson(call: Call, phone: string): Person {
  const person = call.state.people.find((candidate) => candidate.phone === phone);
  if (!person) throw new Refusal(9005, '该手机号还没有加入任何商行，请联系商行老板添加');
  // One enabled membership is enough, so callers can rely on stallChoices to give at least one
  // stall.
  if (!person.memberships.some(({ enable }) => enable)) {
    throw new Refusal(9005, '您的账号已被商行停用，请联系商行老板启用');
  }
  return person;
}

/**
 * Leaves the code in place, so that the stall list and the login after it can check the same one.
 */
function checkLoginCode({ state, body, now }: Call): string {
  const phone = text(body, 'phone');
  checkSmsCode(state.smsCodes, phone, text(body, 'code'), now);
  return phone;
}

const stallChoices = (call: Call, { memberships }: Person) =>
  memberships
    .filter(({ enable }) => enable)
    .map(({ stallId }) => ({ stallId, stallName: stallRecord(call, stallId).name }));

/**
 * Refuses a cancelled account before anything is stored. Login, renewal and switching pass through
 * here, so none of them opens a session for one.
 */
function openSession(call: Call, person: Person, stallId: number) {
  if (person.cancelled) throw new Refusal(RefusalCode.ACCOUNT_CANCELLED, '该账号已注销');
  const { name, roles, accountType } = membership(person, stallId);
  const session = {
    token: randomUUID(),
    personId: person.personId,
    stallId,
    expires: call.now + SESSION_LIFETIME,
  };
  call.state.sessions.set(session.token, session);
  return {
    accessToken: session.token,
    personId: person.personId,
    phone: person.phone,
    name,
    roles,
    permissionCodeList: permissionsOf(roles),
    shopList: '',
    accountType,
    existAccounts: stallChoices(call, person).length > 1,
    vrnStall: stallRecord(call, stallId),
  };
}

/** The old token lives on: a person may have the app open twice. */
function renewSession(call: Call) {
  return openSession(call, currentPerson(call), whole(call.body, 'selectStallId'));
}

function switchStall(call: Call) {
  // The new session comes first: if opening it throws, the person keeps the old one.
  const reply = renewSession(call);
  call.state.sessions.delete(call.session.token);
  return reply;
}

export const sessionRoutes: Routes = {
  'POST main vrnUser/smsSend': {
    right: 'beforeLogin',
    answer: (call) => {
      const phone = text(call.body, 'phone');
      // Throws for a number without an enabled membership, so that no code goes out to it.
      findPerson(call, phone);
      sendSmsCode(call.state.smsCodes, phone, call.now, call.state.log);
    },
  },
  'POST saas org/v640/account/stall/list': {
    right: 'beforeLogin',
    answer: (call) => {
      const phone = checkLoginCode(call);
      return { firstLogin: false, stallRelationVOS: stallChoices(call, findPerson(call, phone)) };
    },
  },
  'POST saas v720/login': {
    right: 'beforeLogin',
    answer: (call) => {
      const phone = checkLoginCode(call);
      const person = findPerson(call, phone);
      // A missing, zero or unreadable selectStallId falls back to the first enabled stall.
      const reply = openSession(
        call,
        person,
        Number(call.body.selectStallId) || stallChoices(call, person)[0].stallId,
      );
      // Deleted only once openSession has succeeded, so that a refused login doesn't use up the
      // code.
      call.state.smsCodes.delete(phone);
      return reply;
    },
  },
  'POST saas v720/loginByToken': { right: 'everybody', answer: renewSession },
  'POST saas v720/switchover/stall': { right: 'everybody', answer: switchStall },
  'POST main vrnUser/initStallData': { right: 'everybody', answer: () => null },
  'GET main vrnUser/logoutByToken': {
    right: 'everybody',
    answer: (call) => {
      call.state.sessions.delete(call.session.token);
    },
  },
  'GET saas org/stall/list': {
    right: 'everybody',
    answer: (call) => stallChoices(call, currentPerson(call)),
  },
  'POST saas app/log/add': {
    right: 'beforeLogin',
    answer: ({ state, body }) => {
      state.eventLog.push({
        messageType: text(body, 'messageType'),
        messageTime: text(body, 'messageTime'),
        message: text(body, 'message'),
      });
    },
  },
  'POST saas app/log/buried/point': {
    right: 'beforeLogin',
    answer: ({ state, body }) => {
      state.eventPoints.push({ key: body.pointConstantEnum, param: body.paramMap });
    },
  },
  'GET saas app/log/buried/point': {
    right: 'beforeLogin',
    // Pushes the same kind of record as the POST route, read from the query instead of the body.
    answer: ({ state, query }) => {
      state.eventPoints.push({ key: query.pointKey, param: query.pointParam });
    },
  },
  // An order and a memo order keep the token that made them; until then nobody has to remember it.
  'GET saas system/idempotent/get': { right: 'everybody', answer: () => randomUUID() },
};
