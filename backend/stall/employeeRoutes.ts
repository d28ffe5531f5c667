/*
 * Lists, adds, changes and switches off the people of the stall that the caller is logged in to.
 * Lookups go through employeesOf, which sees this stall alone, and changes also pass
 * findChangeable, which turns owners away. Input is read and checked before anything is written,
 * so a refused request leaves the people as they were. The writes go straight into the shared
 * state, where later requests find them.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import type { StallRole } from '@/login/stallRoles';
import type { Call, Routes } from '../call';
import type { Membership, Person } from '../demo/people';
import { roles } from '../demo/roles';
import { badInput, declined, text } from '../protocol';

/**
 * Id and phone belong to the person, while name, roles and the switch belong to the membership, so
 * that they can differ from stall to stall.
 */
interface Employee {
  person: Person;
  membership: Membership;
}

const isOwner = ({ membership }: Employee): boolean => membership.roles.includes('stall_owner');

/**
 * The pairs are new, but person and membership are the objects of the state itself: update and
 * enable rely on this when they assign to them.
 */
const employeesOf = ({ state, session }: Call): Employee[] =>
  state.people.flatMap((person) =>
    person.memberships
      .filter(({ stallId }) => stallId === session.stallId)
      .map((membership) => ({ person, membership })),
  );

/**
 * The id may be a number from a body or a string from a path. Text that is no number becomes NaN,
 * which equals no id, and ends in the same refusal as a person of another stall.
 */
function findEmployee(call: Call, id: unknown): Employee {
  const employee = employeesOf(call).find(({ person }) => person.personId === Number(id));
  if (!employee) throw declined('人员不存在');
  return employee;
}

function findChangeable(call: Call, id: unknown): Employee {
  const employee = findEmployee(call, id);
  if (isOwner(employee)) throw declined('档主账号不支持编辑/停用');
  return employee;
}

const employeeRecord = ({ person, membership }: Employee) => ({
  id: person.personId,
  name: membership.name,
  phone: person.phone,
  enable: membership.enable,
  roles: roles
    .filter(({ name }) => membership.roles.includes(name))
    .map(({ id, remark }) => ({ id, remark })),
});

function readName({ body }: Call): string {
  const name = text(body, 'name').trim();
  if (name === '') throw declined('请输入人员姓名');
  return name;
}

/** Roles that somebody has already may stay, even if nobody could get them anew. */
function readRoles({ body }: Call, held: readonly StallRole[] = []): StallRole[] {
  const { roleIdList } = body;
  if (!Array.isArray(roleIdList) || roleIdList.length === 0) throw declined('请选择人员角色');
  // The held names matter only for roles that are switched off: add passes none, update passes the
  // membership's present roles.
  return [...new Set(roleIdList)].map((id) => {
    const role = roles.find((candidate) => candidate.id === Number(id));
    if (!role) throw badInput('角色不存在');
    if (!role.enable && !held.includes(role.name)) throw declined(`不能分配“${role.remark}”角色`);
    return role.name;
  });
}

function add(call: Call): void {
  const { state, session, body } = call;
  const phone = text(body, 'phone');
  if (!/^1[3-9]\d{9}$/.test(phone)) throw declined('您输入电话号码有误，请重新输入');
  const membership: Membership = {
    stallId: session.stallId,
    name: readName(call),
    roles: readRoles(call),
    accountType: 2,
    enable: true,
  };
  // The phone identifies a person across all stalls. Somebody known keeps the personId and gains a
  // membership; somebody new gets the highest id plus one, so 41 after 40.
  const person = state.people.find((candidate) => candidate.phone === phone);
  if (!person) {
    const personId = Math.max(...state.people.map((one) => one.personId)) + 1;
    state.people.push({ personId, phone, memberships: [membership] });
    return;
  }
  if (person.cancelled) throw declined('该手机号的账号已注销');
  // A membership that is switched off counts too, so such a person comes back through enable and
  // not by being added again.
  if (person.memberships.some(({ stallId }) => stallId === session.stallId)) {
    throw declined('该手机号已是本商行的人员');
  }
  person.memberships.push(membership);
}

function update(call: Call): void {
  const { person, membership } = findChangeable(call, call.body.id);
  if (!membership.enable) throw declined('已停用的人员不能修改');
  if (text(call.body, 'phone') !== person.phone) throw declined('电话号码不能修改');
  // Both are read before the assignment, so a refused role does not leave a changed name behind.
  const [name, held] = [readName(call), readRoles(call, membership.roles)];
  Object.assign(membership, { name, roles: held });
}

/** Switching off ends the person's logins to this stall: the next thing that one of them asks for is refused. */
function enable(call: Call): void {
  const [id, state] = call.segments;
  const { person, membership } = findChangeable(call, id);
  if (state !== 'true' && state !== 'false') throw badInput('缺少人员状态');
  membership.enable = state === 'true';
  // Switching on brings no login back; the person has to log in again.
  if (membership.enable) return;
  const { sessions } = call.state;
  // Logins of the same person to other stalls stay. Deleting the current entry while going through
  // a Map is allowed.
  for (const { token, personId, stallId } of sessions.values()) {
    if (personId === person.personId && stallId === membership.stallId) sessions.delete(token);
  }
}

/** The people of a stall, their roles and their logins. */
export const employeeRoutes: Routes = {
  'GET main vrnUser/employ/v3170/list': {
    right: Permission.PERMISSION_EMPLOYER_MANAGER,
    answer: (call) => {
      const pageList = employeesOf(call).map((employee) => ({
        ...employeeRecord(employee),
        stallManager: isOwner(employee),
      }));
      return { pageList, totalPage: 1, totalSize: pageList.length };
    },
  },
  'GET main vrnUser/employ/view/*': {
    right: Permission.PERMISSION_EMPLOYER_MANAGER,
    answer: (call) => {
      return employeeRecord(findEmployee(call, call.segments[0]));
    },
  },
  'GET main vrnUser/employ/roles': {
    right: Permission.PERMISSION_EMPLOYER_MANAGER,
    answer: (_call) => {
      // Takes the permissions out but keeps roles that are switched off, with their enable flag.
      return roles.map(({ permissions, ...role }) => role);
    },
  },
  'POST saas employ/v640/add': { right: Permission.PERMISSION_EMPLOYER_ADD, answer: add },
  'PUT saas employ/v640/update': { right: Permission.PERMISSION_EMPLOYER_UPDATE, answer: update },
  'PUT saas employ/v640/enable/*': { right: Permission.PERMISSION_EMPLOYER_ENABLE, answer: enable },
};
