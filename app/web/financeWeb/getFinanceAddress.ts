import { addQuery, toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

/** A record goes member by member, as "key[member]". What a text can't hold is left out. */
function toMembers(key: string, value: unknown): [string, unknown][] {
  if (value === undefined || typeof value === 'function') return [];
  if (typeof value === 'object' && value !== null) {
    return Object.entries(value).flatMap(([member, inner]) => toMembers(`${key}[${member}]`, inner));
  }
  return [[key, value ?? '']];
}

/** The page gets everything that its screen was opened with. */
export function getFinanceAddress(params: Readonly<Record<string, unknown>>): string {
  const { title: _title, url = '', showHeader: _showHeader, ...others } = params;
  const told = { ...others, enableRevocationRepay: checkPermission(Permission.PERMISSION_CANCEL_REPAY) };
  const query = Object.entries(told).flatMap(([key, value]) => toMembers(key, value));
  const address = `${envBaseUrls.getFinanceApiHost()}${url}`;
  return addQuery(address, toQuery({ openType: 'app', ...Object.fromEntries(query) }));
}
