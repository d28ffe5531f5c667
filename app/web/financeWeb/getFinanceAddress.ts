import { envBaseUrls } from '@/core/http/envBaseUrls';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

/** A record goes member by member, as "key[member]". What a text can't hold is left out. */
function encodeForm(key: string, value: unknown): string[] {
  if (value === undefined || typeof value === 'function') return [];
  if (typeof value === 'object' && value !== null) {
    return Object.entries(value).flatMap(([member, inner]) => encodeForm(`${key}[${member}]`, inner));
  }
  return [`${encodeURIComponent(key)}=${encodeURIComponent(String(value ?? ''))}`];
}

/** The page gets everything that its screen was opened with. */
export function getFinanceAddress(params: Readonly<Record<string, unknown>>): string {
  const { title: _title, url = '', showHeader: _showHeader, ...others } = params;
  const told = { ...others, enableRevocationRepay: checkPermission(Permission.PERMISSION_CANCEL_REPAY) };
  const query = Object.entries(told).flatMap(([key, value]) => encodeForm(key, value));
  const joiner = String(url).includes('?') ? '&' : '?';
  return `${envBaseUrls.getFinanceApiHost()}${url}${joiner}openType=app&${query.join('&')}`;
}
