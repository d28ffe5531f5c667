import type { Employee } from './state';

const cut = (text: string, longest: number, kept: number): string => {
  const letters = Array.from(text);
  return letters.length > longest ? `${letters.slice(0, kept).join('')}...` : text;
};

export const shortName = (name: string): string => cut(name, 9, 8);

/** The roles under the name in a row of the list. */
export const rolesText = ({ stallManager, roles }: Pick<Employee, 'stallManager' | 'roles'>): string =>
  stallManager ? '档主' : cut(roles.map(({ remark }) => remark).join('、'), 14, 14);
