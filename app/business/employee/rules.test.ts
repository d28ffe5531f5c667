/*
 * Checks the pure rules behind the employee screens: the roles a form starts with, what a tap on a
 * role does, what the list shows for a filter and a search, and how long texts are cut.
 */
import { rolesText, shortName } from './employeeTexts';
import { firstRoles, toggleRole } from './form/roleChoice';
import { Shown, selectEmployees } from './list/selectEmployees';
import type { Employee, EmployeeRole } from './state';

const role = (id: number, enable = true): EmployeeRole => ({
  id,
  enable,
  name: '',
  remark: '',
  desc: '',
  value: false,
});
/**
 * The phone ends in the id: person 8 gets 13800000008, so a search for 00008 finds him alone.
 */
const person = (id: number, name: string, enable = true): Employee => ({
  id,
  name,
  enable,
  phone: `1380000000${id}`,
  stallManager: false,
  roles: [],
});

it.each([
  ['the first role that can be given', [role(1, false), role(2), role(3)], [2]],
  ['none without any', [role(1, false)], [0]],
])('a new employee starts with %s', (_what, roles, chosen) => {
  expect(firstRoles(roles)).toEqual(chosen);
});

it.each([
  ['adds a role', [2], role(3), 2, [2, 3]],
  ['takes one away', [2, 9], role(2), 2, [9]],
  ['gives the only role of a stall', [0], role(2), 1, [0, 2]],
  ['never takes the only role away', [2], role(2), 1, [2]],
  ['leaves a role alone that can’t be given', [1], role(1, false), 2, [1]],
])('a tap %s', (_what, chosen, tapped, count, result) => {
  // The third argument matters here by its length only, as it is filled with the tapped role. With
  // one role a tap keeps it chosen; with two it goes, so [2, 9] becomes [9].
  expect(toggleRole(chosen, tapped, Array(count).fill(tapped))).toEqual(result);
});

const people = {
  employeeList: [
    { title: ' ', data: [person(1, '陈立')] },
    { title: 'Z', data: [person(2, '周敏'), person(5, '郑伟')] },
  ],
  empStopList: [person(8, '马超', false)],
};

// Each text contains '', so an empty search drops nobody: 1 + 2 enabled and 1 disabled make 4.
it.each<[Shown, string, string[], number]>([
  [Shown.enabled, '', [' ', 'Z'], 3],
  [Shown.all, '', [' ', 'Z', '已停用'], 4],
  [Shown.disabled, '', ['已停用'], 1],
  [Shown.disabled, '周', [], 0],
  [Shown.all, '00008', ['已停用'], 1],
  [Shown.enabled, '郑', ['Z'], 1],
])('with filter %s, “%s” finds the sections %j', (shown, text, titles, count) => {
  const found = selectEmployees(people, text, shown);
  expect(found.sections.map(({ title }) => title)).toEqual(titles);
  expect(found.count).toBe(count);
});

it('shortens long names and long lists of roles', () => {
  expect([shortName('一二三四五六七八九'), shortName('一二三四五六七八九十')]).toEqual([
    '一二三四五六七八九',
    '一二三四五六七八...',
  ]);
  // Joined, these names have 15 characters, of which 14 stay before the dots.
  const roles = ['收银员', '财务', '卖货员', '销售经理'].map((remark, id) => ({ id, remark }));
  expect(rolesText({ stallManager: false, roles })).toBe('收银员、财务、卖货员、销售经...');
  expect(rolesText({ stallManager: true, roles })).toBe('档主');
});
